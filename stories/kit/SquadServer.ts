/*
 * Answers the sample squads query inside the page, without a network. The client's link passes the
 * variables of each operation to respond, which records the offset, waits, obeys the switches and
 * returns one page of generated squads. The observable state ties it to the page, which flips the
 * switches and displays the offsets.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache, type TypedDocumentNode } from '@apollo/client';
import { observable, runInAction, when } from 'mobx';
import { from } from 'rxjs';

import { wait } from '../../app/core/timers';

export interface SampleSquad {
  id: string;
  number: number;
}

export interface SampleSquads {
  squads: SampleSquad[];
}

export const SAMPLE_SQUADS: TypedDocumentNode<
  SampleSquads,
  { first: number; offset: number; total: number }
> = gql`
  query SampleSquads($first: Int, $offset: Int, $total: Int) {
    squads(first: $first, offset: $offset, total: $total) {
      id
      number
    }
  }
`;

const LATENCY_MS = 400;

/** A mock server inside the page for the list stories. It can be set to hang or to fail. */
export class SquadServer {
  readonly state = observable({ holds: false, fails: false, offsets: [] as number[] });

  /**
   * A rejected respond reaches the client as an error of the link, the same way a failed request
   * would.
   */
  readonly client = new ApolloClient({
    cache: new InMemoryCache(),
    link: new ApolloLink(({ variables }) =>
      from(this.respond(variables.first, variables.offset, variables.total)),
    ),
  });

  /**
   * Switches that are not passed keep their value, and the action lets observers react once to the
   * whole change.
   */
  set(switches: { holds?: boolean; fails?: boolean }) {
    runInAction(() => Object.assign(this.state, switches));
  }

  private async respond(first: number, offset: number, total: number) {
    // Moves the push below out of the call that sent the request, so observed state does not
    // change in the middle of it.
    await wait(0);
    runInAction(() => this.state.offsets.push(offset));
    await wait(LATENCY_MS);
    // Passes at once unless the server holds. The fail switch is read afterwards, so flipping it
    // during a stall still decides the outcome.
    await when(() => !this.state.holds);
    if (this.state.fails) throw new Error('The sample server was told to fail.');
    // With total 90, offset 80 and first 20 this gives 81 to 90. An offset past the end, or a
    // total of 0, gives an empty page.
    const numbers = Array.from({ length: total }, (_, index) => index + 1).slice(offset, offset + first);
    return {
      data: { squads: numbers.map((number) => ({ __typename: 'Squad', id: `squad-${number}`, number })) },
    };
  }
}
