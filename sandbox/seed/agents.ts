/*
 * Three agents to sign in as, with fewer rights from one to the next: the first may act for
 * customers and move money, the second may only act for them, the third neither.
 */
import type { Agent } from '../records/agents';

export const agents: Agent[] = [
  {
    ssoId: 'agent-0001',
    email: 'sara@care.example',
    password: 'sandbox',
    msisdn: '966500000091',
    name: 'Sara Al-Amri',
    group: '/agentSupervisor',
    rights: ['actForCustomers', 'moveMoney'],
  },
  {
    ssoId: 'agent-0002',
    email: 'omar@care.example',
    password: 'sandbox',
    msisdn: '966500000092',
    name: 'Omar Bakr',
    group: '/agent',
    rights: ['actForCustomers'],
  },
  {
    ssoId: 'agent-0003',
    email: 'lina@care.example',
    password: 'sandbox',
    msisdn: '966500000093',
    name: 'Lina Saleh',
    group: '/agent',
    rights: [],
  },
];
