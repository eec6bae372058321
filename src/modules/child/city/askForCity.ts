/*
 * Asks the server for the city of the child at `pos`.
 */
import type { ChildData } from "#cache/child/ChildData";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

export const askForCity = ({ pos }: ChildData) =>
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, { pos });
