/** One socket to a game server. */
export interface Transport {
	/** As the WebSocket standard counts: 0 connecting, 1 open, 2 closing, 3 closed. */
	readonly readyState: number;
	send(bytes: Uint8Array): void;
	close(): void;
}

/** What a socket tells whoever opened it. */
export interface TransportEvents {
	open(): void;
	message(bytes: Uint8Array): void;
	error(event: unknown): void;
	close(code: number, reason: string, wasClean: boolean): void;
}

/** Opens a socket. Its events come later, never inside this call. */
export type Dial = (address: string, events: TransportEvents) => Transport;

/** The browser's own sockets. */
export const dialWebSocket: Dial = (address, events) => {
	const socket = new WebSocket(address);
	socket.binaryType = "arraybuffer";
	socket.onopen = () => events.open();
	socket.onmessage = ({ data }) => {
		if (data instanceof ArrayBuffer) events.message(new Uint8Array(data));
	};
	socket.onerror = (event) => events.error(event);
	socket.onclose = ({ code, reason, wasClean }) =>
		events.close(code, reason, wasClean);
	return socket as Transport;
};
