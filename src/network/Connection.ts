import { md5 } from "@noble/hashes/legacy.js";
import { settings } from "#config/settings";
import { clock } from "#engine/clock";
import { guard, report } from "#engine/fault";
import { app } from "#framework/app";
import { ByteBuffer } from "./ByteBuffer";
import { FrameStream, frame } from "./FrameStream";
import { KeepAlive } from "./KeepAlive";
import { PacketCipher } from "./PacketCipher";
import { messageName } from "./protocol/messageName";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
	type RecordOf,
	type RecordType,
	type ValuesOf,
} from "./protocol/ProtocolBase";
import type { Messages } from "./protocol/records";
import "./protocol/records";
import { decode, encode } from "./RecordCodec";
import { Requests, type SentRequest } from "./Requests";
import { type Dial, dialWebSocket, type Transport } from "./Transport";

/** The id of a declared message. */
export type MessageId = keyof Messages;

/** A received message. `pp` is the whole packet from its id on, read up to the end of the declared fields. */
export type ReceivedRecord<Id extends MessageId> = RecordOf<Messages[Id]> & {
	pp: ByteBuffer;
};

/** The values that a message is sent with. */
export type MessageValues<Id extends MessageId> = ValuesOf<Messages[Id]>;

/** Whatever a handler belongs to, mostly a node on the scene. */
interface Bound {
	readonly isValid: boolean;
}

/** A registered handler. Bound to a node, it runs only as long as the node lives. */
class ConnectionCBObj {
	constructor(
		readonly cb: (record: never) => void,
		readonly node?: Bound | null,
	) {}

	get isUse(): boolean {
		return Boolean(this.node);
	}

	get isDue(): boolean {
		return !this.node || this.node.isValid;
	}
}

const CLOSED = 3;
const OPEN = 1;

/** The one link to the game server: records out, records in, each passed to whoever registered for it. */
export class Connection {
	private static instance: Connection | undefined;

	static get(): Connection {
		Connection.instance ??= new Connection();
		return Connection.instance;
	}

	/** Puts another connection in place of the one that all use: for tests, which share one program. */
	static use(connection: Connection): void {
		Connection.instance?.closeSocket();
		Connection.instance = connection;
	}

	/** Address of the last `connect`. */
	address = "";
	/** Sockets so far: whoever has sent something can tell whether his one was replaced. */
	socketCount = 0;
	/** Switched on by every open socket. */
	private _secure = false;
	private _sessionKey = "";
	private _cipher: PacketCipher | undefined;
	/** Encrypted frames sent since the program started; a new socket goes on counting. */
	private _tick = 0;
	private _connected = false;
	private _socket: Transport | undefined;
	private _buffer = new FrameStream();
	private _openCB: (() => void) | undefined;
	private _errorCB: (() => void) | undefined;
	private _closeCB: (() => void) | undefined;
	private readonly _protocolCBs = new Map<
		number,
		Map<string, ConnectionCBObj>
	>();

	readonly keepAlive = new KeepAlive(this);
	readonly requests = new Requests(this);

	constructor(
		/** Opens the sockets; the sandbox in memory has its own. */
		private readonly dial: Dial = dialWebSocket,
		private readonly log = (...parts: unknown[]): void =>
			console.debug(...parts),
	) {}

	get connected(): boolean {
		return this._connected;
	}

	get readyState(): number {
		return this._socket?.readyState ?? CLOSED;
	}

	/** Whether frames are encrypted. */
	get secure(): boolean {
		return this._secure && this._sessionKey !== "";
	}

	set secure(secure: boolean) {
		this._secure = secure;
	}

	get sessionKey(): string {
		return this._sessionKey;
	}

	set sessionKey(key: string) {
		this._sessionKey = key;
		this._cipher = key ? new PacketCipher(key) : undefined;
	}

	/** Runs whenever a socket has opened. */
	set openCB(callback: (() => void) | undefined) {
		this._openCB = callback;
	}

	set errorCB(callback: (() => void) | undefined) {
		this._errorCB = callback;
	}

	/** Runs once, when the present socket closes; until then the close counts as wanted. */
	set closeCB(callback: (() => void) | undefined) {
		this._closeCB = callback;
	}

	/** Opens a socket in place of the present one. */
	connect(address: string): void {
		this.keepAlive.rest();
		this.address = address;
		this.reconnect();
	}

	/** Opens a new socket to the same server. Events of the old one are ignored. */
	reconnect(): void {
		this.abandon();
		this._closeCB = undefined;
		this._buffer = new FrameStream();
		this.socketCount++;
		const isCurrent = () => this._socket === socket;
		const socket = this.dial(this.address, {
			open: () => isCurrent() && this._onOpen(),
			message: (bytes) => isCurrent() && this._onMessage(bytes),
			error: (event) => isCurrent() && this._onError(event),
			close: (...how) => isCurrent() && this._onClose(...how),
		});
		this._socket = socket;
	}

	/** Gives up the socket. Nothing that it still says or does is heard. */
	closeSocket(): void {
		this.keepAlive.rest();
		this._closeCB = undefined;
		this.abandon();
	}

	/** Takes the socket for closed, whatever it says itself. */
	drop(reason: string): void {
		this.abandon();
		this._onClose(0, reason, false);
	}

	/** Sends one message. Nothing confirms that it arrived; without an open socket it is dropped, never kept for the next. */
	send<Id extends MessageId>(
		id: Id,
		values: MessageValues<Id>,
	): SentRequest | undefined {
		if (app.easyBattle?.isBattle) {
			this.log(`播放战报 停止消息发送： ${id}`);
			return undefined;
		}
		const declaration = PROTOCOL_STRUCTS.get(id);
		if (!declaration) {
			console.error(`No such protocol defined ${id}`);
			return undefined;
		}
		return this.socketSend(id, declaration, values);
	}

	get isOpen(): boolean {
		return this.readyState === OPEN;
	}

	/** Sends a record with a layout of the caller's. */
	socketSend<T extends RecordType>(
		id: number,
		declaration: T,
		values: ValuesOf<T>,
	): SentRequest | undefined {
		const name = messageName(id);
		const type = PROTOCOL_STRUCTS.get(id);
		const request = type && this.requests.add(type, values);
		if (!this.isOpen) {
			this.log("connection is not open, dropped", id, name);
			return request;
		}
		guard(`sending ${name}`, () => {
			const packet = new ByteBuffer();
			packet.writeInt(id);
			encode(declaration, values, packet);
			this.log("connection  send ---->", id, name);
			this._socket?.send(frame(this.seal(packet.rest)));
		});
		return request;
	}

	/**
	 * Has the handler called for every message with this id. The first registration of a key decides its
	 * place in the order; a later one replaces handler and node.
	 */
	on<Id extends MessageId>(
		id: Id,
		handler: (record: ReceivedRecord<Id>) => void,
		key: string,
		node?: Bound | null,
	): void {
		let entries = this._protocolCBs.get(id);
		if (!entries) {
			entries = new Map();
			this._protocolCBs.set(id, entries);
		}
		entries.set(key, new ConnectionCBObj(handler, node));
	}

	off(id: MessageId, key: string): void {
		this._protocolCBs.get(id)?.delete(key);
	}

	/** Reads one more record, mostly from the `pp` of a received one. */
	parsePacket<T extends RecordType>(
		declaration: T,
		buffer: ByteBuffer,
	): RecordOf<T> {
		return decode(declaration, buffer);
	}

	private seal(packet: Uint8Array): Uint8Array {
		if (!this.secure || !this._cipher) return packet;
		const plain = new ByteBuffer(packet.length + 20);
		plain.writeInt(++this._tick);
		plain.writeBytes(md5(packet));
		plain.writeBytes(packet);
		return this._cipher.seal(plain.rest);
	}

	private abandon(): void {
		const socket = this._socket;
		this._socket = undefined;
		this._connected = false;
		if (app.login) app.login.loginSuc = false;
		if (socket && socket.readyState !== CLOSED) socket.close();
	}

	private _onOpen(): void {
		this._connected = true;
		this.sessionKey = settings.sessionKey;
		this._secure = true;
		this.requests.clear();
		this.keepAlive.opened();
		this._openCB?.();
	}

	private _onError(event: unknown): void {
		this._connected = false;
		this.log("websocket error :", event);
		this._errorCB?.();
	}

	private _onClose(code: number, reason: string, wasClean: boolean): void {
		this._connected = false;
		this.log("websocket close : ", code, reason, wasClean);
		if (app.login) app.login.loginSuc = false;
		const wanted = this._closeCB;
		this._closeCB = undefined;
		if (wanted) this.keepAlive.rest();
		else this.keepAlive.closed();
		wanted?.();
	}

	private _onMessage(bytes: Uint8Array): void {
		this.keepAlive.heard();
		this._buffer.append(bytes);
		try {
			let packet = this._buffer.next();
			while (packet && this._receive(packet)) packet = this._buffer.next();
		} catch (error) {
			report("reading frames", error);
			this.drop("broken stream");
		}
	}

	/** False when the packet holds no message: what came behind it then waits for the next arrival. */
	private _receive(sealed: Uint8Array): boolean {
		const packet = this.open(sealed);
		if (!packet) return true;
		if (packet.remaining < 4) return false;
		const id = packet.readInt();
		const declaration = PROTOCOL_STRUCTS.get(id);
		if (!declaration) {
			this.log(`No such protocol defined ${id}`);
			return true;
		}
		const name = messageName(id);
		if (id !== P.S_2_C_KEEP_ALIVE)
			this.log("connect receive ----->", id, name, declaration);
		guard(`reading ${name}`, () => {
			const record = decode(declaration, packet);
			this.dispatch(id, name, Object.assign(record, { pp: packet }));
		});
		return true;
	}

	private open(packet: Uint8Array): ByteBuffer | undefined {
		if (!this.secure || !this._cipher) return new ByteBuffer(packet);
		try {
			return new ByteBuffer(this._cipher.open(packet));
		} catch (error) {
			report("opening a packet", error);
			return undefined;
		}
	}

	/** Every handler gets the record as a task of its own, and only if it is still registered by then. One that a deed has outdated reaches none. */
	private dispatch(
		id: number,
		name: string,
		record: Readonly<Record<string, unknown>>,
	): void {
		const entries = this._protocolCBs.get(id);
		clock.soon(() => this.requests.hear(id, record));
		for (const [key, entry] of entries ?? [])
			if (entry.isDue)
				clock.soon(() => {
					if (this.requests.isOutdated) return;
					if (entries?.get(key) === entry && entry.isDue)
						guard(`${key} for ${name}`, () => entry.cb(record as never));
				});
	}
}
