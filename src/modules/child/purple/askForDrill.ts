/*
 * Asks the server for the drill record of the child at pos.
 */
import type { ChildData } from "#cache/child/ChildData";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

export const askForDrill = ({ pos }: ChildData) =>
	send(P.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos });
