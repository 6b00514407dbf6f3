/*
 * Keeps bulk messages, tags and the links between tags and numbers for agents, and shows the
 * messages that a customer got about payments. Guards on the addresses run before the handlers,
 * which then work straight on the lists in world.model. Bulk messages and bulk links both refer to
 * a number file that was uploaded earlier, and find it by its id. Payment messages aren't stored
 * but made from the line's movements at each request.
 */
import { randomUUID } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { localDateTime } from '../clock';
import { movementsOfLine } from '../movements';
import type { BulkMessage, Tag } from '../records/care';
import { refuseMissing, refuseUnknown } from '../refusal';
import { keepNumberFile } from '../uploads';
import { callingAgent, type World } from '../world';

/** What agents write to customers, and how they mark them. */
export const careCommunicationServices = (world: World) => {
  const findFile = (id?: string) =>
    world.model.numberFiles.find((file) => file.id === id) ?? refuseUnknown('File');
  const findTag = (id?: string) =>
    world.model.tags.find((tag) => tag.id === id) ?? refuseUnknown('Tag');

  // Names that the record lacks are passed over, so an unknown query parameter narrows nothing.
  // Values are compared as text, so a stored 1 matches "1".
  const matches = (record: object, wanted: Record<string, string>) =>
    Object.entries(wanted).every(
      ([name, value]) => !(name in record) || String(record[name as keyof object]) === value,
    );

  // The sent content is spread first, so the id, the time and the state set here win over fields
  // of the same name. The count is read from the file each time, so a message can be shown only
  // while its file exists.
  const bulkRecord = ({ id, createdAt, bulkFileId, content }: BulkMessage) => {
    const { length } = findFile(bulkFileId).numbers;
    return {
      ...content,
      id,
      createTime: createdAt,
      state: 'completed',
      counter: [{ name: 'Completed', amount: length }],
      bulkFileTotalRecords: length,
    };
  };

  /** Everybody is told what has been paid with their number. */
  const receiptsOf = (msisdn: string) =>
    movementsOfLine(world.model, msisdn)
      .filter(({ charged }) => charged !== 0)
      .map(({ id, paidAt, charged: amount }) => ({
        id: `SMS-${id}`,
        time: localDateTime(new Date(paidAt)),
        content:
          amount < 0
            ? `We have paid back ${-amount} SAR.`
            : `We have received your payment of ${amount} SAR.`,
      }))
      .sort((one, other) => other.time.localeCompare(one.time));

  // No check for an existing link is made, so tagging a number twice leaves two links.
  const link = (tagId: string, msisdn: string) => {
    const tagLink = { id: randomUUID(), tagId, msisdn };
    world.model.tagLinks.push(tagLink);
    return tagLink;
  };

  const changeLink = async (c: Context) => {
    const { tagId, msisdn } = await c.req.json<{ tagId?: string; msisdn?: string }>();
    if (!tagId || !msisdn) return refuseMissing(['tagId', 'msisdn']);
    // The result is dropped, as the call is there to refuse an unknown tag before a link is added
    // or removed.
    findTag(tagId);
    if (c.req.query('type') === 'association') return c.json(link(tagId, msisdn), 201);
    // This takes away all links of the pair, repeated ones included. Where there was none, the
    // list stays as it was and the answer is 204 all the same.
    world.model.tagLinks = world.model.tagLinks.filter(
      (each) => each.tagId !== tagId || each.msisdn !== msisdn,
    );
    return c.body(null, 204);
  };

  const careOnly = new Hono();
  careOnly.use('/messages/bulk', (c, next) => (callingAgent(world, c), next()));
  careOnly.use('/communicationMessage', (c, next) => (callingAgent(world, c), next()));
  careOnly.use('/tags/*', (c, next) => (callingAgent(world, c), next()));
  careOnly.use('/tags-link/*', (c, next) => (callingAgent(world, c), next()));
  careOnly.use('/bulk-tag-links/*', (c, next) => (callingAgent(world, c), next()));

  return careOnly
    .get('/messages/bulk', (c) =>
      c.json(
        world.model.bulkMessages.map(bulkRecord).filter((each) => matches(each, c.req.query())),
      ),
    )
    .post('/messages/bulk', async (c) => {
      const content = await c.req.json<{ bulkFileId?: string }>();
      const { id: bulkFileId } = findFile(content.bulkFileId);
      const createdAt = world.clock.now().toISOString();
      const message = { id: randomUUID(), createdAt, bulkFileId, content };
      // New messages go to the front, so the list shows the latest first without sorting.
      world.model.bulkMessages.unshift(message);
      return c.json(bulkRecord(message), 201);
    })

    .get('/communicationMessage', (c) => {
      const {
        phoneNumber,
        page = '1',
        limit = '10',
        startDate = '',
        endDate = '9',
      } = c.req.query();
      if (!phoneNumber) return refuseMissing(['phoneNumber']);
      // The end is compared with the day alone, because 2025-03-05T14:00 sorts after 2025-03-05
      // and the last day would drop out. The default '9' sorts after years that begin with 2.
      const sent = receiptsOf(phoneNumber).filter(
        ({ time }) => time >= startDate && time.slice(0, 10) <= endDate,
      );
      // A part of a page counts as a page: 23 messages with a limit of 10 make 3.
      c.header('x-total-pages', String(Math.ceil(sent.length / Number(limit))));
      const start = (Number(page) - 1) * Number(limit);
      // The time is rebuilt from slices of the local one: 2025-03-05T14:07:00 becomes 05.03.2025
      // 14:07.
      return c.json(
        sent.slice(start, start + Number(limit)).map(({ id, time, content }) => ({
          id,
          sendTime: `${time.slice(0, 10).split('-').reverse().join('.')} ${time.slice(11, 16)}`,
          sender: { name: 'Tavro' },
          receiver: [{ phoneNumber }],
          content,
        })),
      );
    })

    .get('/tags', (c) => {
      // The type chooses the list, so it is taken out before the other parameters are matched
      // against fields.
      const { type, ...wanted } = c.req.query();
      const { tags, tagLinks } = world.model;
      return c.json(
        (type === 'association' ? tagLinks : tags).filter((each) => matches(each, wanted)),
      );
    })
    .post('/tags', async (c) => {
      // With any type the call is about a link and not a new tag: "association" adds one and every
      // other value removes it.
      if (c.req.query('type')) return changeLink(c);
      const { name, ...details } = await c.req.json<Partial<Tag>>();
      if (!name) return refuseMissing(['name']);
      const tag = { ...details, id: randomUUID(), name };
      world.model.tags.push(tag);
      return c.json(tag, 201);
    })
    .get('/tags/:id', (c) => c.json(findTag(c.req.param('id'))))
    .patch('/tags/:id', async (c) => {
      const { id } = findTag(c.req.param('id'));
      // The stored tag is changed in place, and the id comes last so that a body with another id
      // can't rename it and cut it off from its links.
      return c.json(Object.assign(findTag(id), await c.req.json<Partial<Tag>>(), { id }));
    })
    .delete('/tags/:id', (c) => {
      const { id } = findTag(c.req.param('id'));
      world.model.tags = world.model.tags.filter((tag) => tag.id !== id);
      // The links go together with their tag, or they would point to an id that findTag refuses.
      world.model.tagLinks = world.model.tagLinks.filter(({ tagId }) => tagId !== id);
      return c.body(null, 204);
    })

    .post('/bulk-tag-links/upload-file', async (c) => c.json(await keepNumberFile(world.model, c)))
    .post('/tags-link/bulk', async (c) => {
      const { tagId, fileId } = await c.req.json<{ tagId?: string; fileId?: string }>();
      // Both are looked up before the first link is written, so an unknown file or tag leaves no
      // links behind.
      const [tag, file] = [findTag(tagId), findFile(fileId)];
      for (const msisdn of file.numbers) link(tag.id, msisdn);
      const createdAt = world.clock.now().toISOString();
      const bulk = { id: randomUUID(), createdAt, tagId: tag.id, fileId: file.id };
      world.model.bulkTagLinks.push(bulk);
      return c.json(bulk, 201);
    })
    .get('/tags-link/bulk', (c) =>
      c.json(world.model.bulkTagLinks.filter((each) => matches(each, c.req.query()))),
    );
};
