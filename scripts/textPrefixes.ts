/** Keys that the code builds from a beginning and a code, with every code that can follow. */
export const textPrefixes: Record<string, readonly string[]> = {
  'currency.': ['SAR', 'MRP'],
  'self.activation.step.success.details.': [
    'fullName',
    'orderNumber',
    'iccid',
    'idNumber',
    'idNumberType',
    'phoneNumber',
    'package',
    'benefits',
  ],
  'register.otherAccount.errors.': [
    'ACM-E002',
    'ACM-E003',
    'ACM-E010',
    'ACM-E011',
    'ACM-E012',
    'ACM-E013',
  ],
  'historyPage.usage.transactionType.': ['MMS'],
};
