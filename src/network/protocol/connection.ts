import {
	DT_INT,
	DT_USHORT,
	list,
	nested,
	Protocol,
	ppclass,
	remark,
	size,
	text,
} from "./ProtocolBase";

/** Heartbeat, sent at a steady beat by the keep-alive clock. */
export const C_2_S_KEEP_ALIVE = remark(Protocol.C_2_S_KEEP_ALIVE, {}, [
	Protocol.S_2_C_KEEP_ALIVE,
]);

/** Server time in seconds and its difference to the client's. */
export const S_2_C_KEEP_ALIVE = ppclass(Protocol.S_2_C_KEEP_ALIVE, {
	cur_time: DT_INT,
	time_diff: DT_INT,
});

export const PeerInfo = nested({
	server_id_len: size(DT_USHORT),
	server_id: text(Protocol.MAX_PEER_ID_LEN),
	name_len: size(DT_USHORT),
	name: text(Protocol.MAX_PEER_NAME_LEN),
	report_address_len: size(DT_USHORT),
	report_address: text(Protocol.MAX_REPORT_ADDRESS_LEN),
});

/** All servers that play together, the own one included, with the hosts that keep their battle reports. */
export const S_2_C_PEER_STATE = ppclass(Protocol.S_2_C_PEER_STATE, {
	count: size(DT_USHORT),
	peers: list(PeerInfo),
});

/** Which of the peers is the role's own server. */
export const S_2_C_PEER_LOCAL_SERVERID = ppclass(
	Protocol.S_2_C_PEER_LOCAL_SERVERID,
	{
		server_id_len: size(DT_USHORT),
		server_id: text(Protocol.MAX_PEER_ID_LEN),
	},
);
