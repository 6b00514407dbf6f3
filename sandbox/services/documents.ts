/*
 * Lists and delivers the documents of a line and takes in number files from agents. Reading goes
 * through readableBy, which returns documents just for a line the caller may read, and
 * answerContent then writes a chosen one as a PDF in base64. Documents are worked out by
 * documentsOf on each request, with the current time.
 */
import { Hono, type Context } from 'hono';
import { FEATURE_FLAG_KEYS } from 'tavro_library';
import { type CustomerDocument, documentsOf } from '../documents';
import { mayReadLine, personByNumber } from '../model';
import { writePdf } from '../pdf';
import { refuseMissing, refuseUnknown } from '../refusal';
import { keepNumberFile } from '../uploads';
import { callerOf, callingAgent, type World } from '../world';

export const documentServices = (world: World) => {
  const readableBy = (c: Context, msisdn: string) => {
    // An unknown number and a line that the caller may not read are refused alike.
    const person = personByNumber(world.model, msisdn);
    return person && mayReadLine(world.model, callerOf(world, c), msisdn)
      ? documentsOf(world.model, person, world.clock.now())
      : refuseUnknown('Line');
  };

  const answerContent = (c: Context, document?: CustomerDocument) => {
    const { id, type, page } = document ?? refuseUnknown('Document');
    const value = writePdf(page).toString('base64');
    return c.json({ id, documentType: type, characteristic: [{ name: 'content', value }] });
  };

  return new Hono()
    .get('/documents', (c) => {
      // With || an empty msisdn counts as missing too.
      const documents = readableBy(c, c.req.query('msisdn') || refuseMissing(['msisdn']));
      // Without the documents of the profile there is only the older service, which has the contract.
      if (!world.flags[FEATURE_FLAG_KEYS.enableProfileDocuments])
        return answerContent(
          c,
          documents.find(({ type }) => type === 'Contract'),
        );
      // Because of the blank, 'Contract ' finds the contract and 'Contract' finds nothing. Without
      // the parameter the whole list is returned.
      const wanted = c.req.query('documentType');
      return c.json(
        documents
          // The types end with a blank here.
          .filter(({ type }) => !wanted || `${type} ` === wanted)
          .map(({ id, type, date }) => ({ id, documentType: type, creationDate: date })),
      );
    })

    .post('/documents', async (c) => {
      callingAgent(world, c);
      if (c.req.query('type') !== 'bulk') return refuseMissing(['type']);
      return c.json(await keepNumberFile(world.model, c), 201);
    })

    .get('/documents/:id', (c) => {
      const id = c.req.param('id');
      // The line is read from the id, as the part after the first dash, so ids made by documentsOf
      // must keep the number there. An id without a dash gives an empty number.
      const documents = readableBy(c, id.split('-')[1] ?? '');
      return answerContent(
        c,
        documents.find((document) => document.id === id),
      );
    });
};
