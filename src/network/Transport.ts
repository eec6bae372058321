import { clock } from "#engine/clock";

/** One socket to a game server. */
export interface Transport {
	/** As the WebSocket standard counts: 0 connecting, 1 open, 2 closing, 3 closed. */
	readonly readyState: number;
	send(bytes: Uint8Array): void;
	close(): void;
}

/** What a socket reports to whoever opened it. */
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
	const socket = open(address, events);
	if (!socket) return NO_SOCKET;
	socket.binaryType = "arraybuffer";
	socket.onopen = () => events.open();
	socket.onmessage = ({ data }) => {
		if (data instanceof ArrayBuffer) events.message(new Uint8Array(data));
	};
	socket.onerror = (event) => events.error(event);
	socket.onclose = ({ code, reason, wasClean }) =>
		events.close(code, reason, wasClean);
	return {
		get readyState() {
			return socket.readyState;
		},
		send: (bytes) => socket.send(Uint8Array.from(bytes)),
		close: () => socket.close(),
	};
};

const NO_SOCKET: Transport = { readyState: 3, send() {}, close() {} };

/** Browsers refuse some addresses at once, those that are no address among them; that is a failure like any other. */
function open(address: string, events: TransportEvents): WebSocket | undefined {
	try {
		return new WebSocket(address);
	} catch (error) {
		clock.soon(() => {
			events.error(error);
			events.close(1006, "", false);
		});
		return undefined;
	}
}
