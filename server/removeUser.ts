// npm run remove-user NAME: deletes an account, as its user can in the app. The server can go on running.
import { deleteAccount } from './accounts/deleteAccount.ts';
import { createServices } from './Services.ts';

const [name = ''] = process.argv.slice(2);
const services = createServices(process.env.KOVIRA_DATA || 'data', console.log);
const uid = services.records.ownerOfName(name);
if (uid === null) {
  console.error(`There is no user named "${name}".`);
  process.exit(1);
}
await deleteAccount(services, uid);
console.log(`${name} is removed.`);
