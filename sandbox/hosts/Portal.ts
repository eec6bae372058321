/*
 * Plays the page that surrounds the game and talks with it in both directions. Notices from the
 * game are looked up by name in a table and lead to a request to the sandbox's operator services,
 * a payment window or a fixed certificate. What goes back passes through the one listener that the
 * game has added. The account is read from the device anew for each notice that needs it, so a
 * change there takes effect at once.
 */
import { ChannelEnum } from "#core/enum/ChannelEnum";
import type { ParentPage } from "#framework/runtime";
import { ask, collect, type Device } from "./Device";

type Listener = Parameters<ParentPage["addEventListener"]>[0];
type Notice = Readonly<Record<string, string>>;

interface Player {
	readonly uid: string;
	readonly name: string;
	readonly list: { servers: unknown[]; last_servers: string[] };
}

/** A grown-up whose number adds up. */
const CERTIFICATE = { name: "张三", id_num: "11010519491231002X" };

/** Stands in for the operator's page around the game. */
export class Portal implements ParentPage {
	private listener: Listener | undefined;

	private readonly handlers: Readonly<
		Record<string, (notice: Notice) => unknown>
	> = {
		get_servers: () => this.logIn(),
		enter_server: ({ server_id: serverid }) =>
			ask(this.device, "/operator/portal/entered", {
				username: this.device.account,
				serverid,
			}),
		request_fcm_certificate: () =>
			this.tell("receive_fcm_certificate", CERTIFICATE),
		create_order: ({ server_id: server = "", cash, gift_id: gift }) =>
			collect(this.device, {
				name: this.device.account,
				server,
				yuan: Number(cash),
				gift,
			}),
	};

	constructor(private readonly device: Device) {}

	addEventListener(listener: Listener): void {
		// There is one slot, so a later listener replaces the earlier one.
		this.listener = listener;
	}

	sendNotice(_target: Window, name: string, data?: unknown): void {
		// Notices without a handler are ignored.
		this.handlers[name]?.(data as Notice);
	}

	private async logIn(): Promise<void> {
		const { account } = this.device;
		const channel = ChannelEnum.DOVI;
		const { uid, name, list } = await ask<Player>(
			this.device,
			"/operator/portal/player",
			{ account },
		);
		this.tell("server_list", { channel, servers: list.servers });
		this.tell("login", {
			channel,
			unique_account_id: uid,
			login_name: name,
			last_servers: list.last_servers,
		});
	}

	private tell(name: string, data: object): void {
		const { listener } = this;
		// The listener's own eventTypes turns the notice's name into the name of one of its
		// methods, which needs the listener as its this. Before a listener is added, notices are
		// dropped.
		if (listener)
			Reflect.get(listener, listener.eventTypes[name] ?? "").call(
				listener,
				data,
			);
	}
}
