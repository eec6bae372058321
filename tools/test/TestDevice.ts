import { SDKMgr } from "#core/manager/SDKMgr";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { PlatformStorage, platformStorage } from "#framework/PlatformStorage";
import { type Host, runtime } from "#framework/runtime";
import { Login } from "#login/Login";
import { CommonLogin } from "#login/pc/CommonLogin";
import { ServerConfig } from "#login/ServerConfig";
import { Accounts } from "#sandbox/accounts/Accounts";
import type { Device } from "#sandbox/hosts/Device";
import { deliver, wareOf } from "#sandbox/server/features/payments";
import { moneyOrder } from "#utils/moneyOrder";
import { TestGame } from "./TestGame";

const SERVER = "53";
/** Values that differ from run to run, or that the service checks itself. */
const UNSTEADY = /^(time|timestamp|signature|sign|password|privatefield)$/;

let running: TestDevice;

/** Its ready accounts take long to make, so all tests of a file share it. */
const accounts = new Accounts(undefined, {
	wareOf: (_, gift) => wareOf(running.game.role, gift),
	onPaid({ account }) {
		accounts.handOut(account, (orders) => {
			for (const order of orders) deliver(running.game.role, order);
		});
	},
});

/**
 * A `TestGame` inside one of the sandbox's stand-ins, with the sandbox's services around it.
 *
 *     const device = await TestDevice.start((device) => new PhoneApp(device, "ios", "mavo"));
 */
export class TestDevice implements Device {
	readonly origin = "http://localhost";
	account = "veteran";
	/** What the game has asked: "GET /path name=value name …". */
	readonly requests: string[] = [];
	/** Titles of the stand-in's windows, and its toasts. */
	readonly shown: string[] = [];
	readonly opened: string[] = [];
	/** How many buttons of the host lie over the game. */
	buttons = 0;
	/** What the player chooses in the stand-in's windows. */
	choice: number | undefined = 0;
	/** Answers in place of the services where it returns something. */
	interfere: (path: string) => Response | undefined = () => undefined;
	restarts = 0;

	private readonly stored = new Map<string, string>();
	readonly storage = {
		getItem: (key: string) => this.stored.get(key) ?? null,
		setItem: (key: string, text: string) => void this.stored.set(key, text),
	};

	private constructor(readonly game: TestGame) {}

	static async start(
		hostOf: (device: TestDevice) => Host | Promise<Host>,
	): Promise<TestDevice> {
		runtime.pose();
		app.server = new ServerConfig();
		app.login = Login.instance;
		const device = new TestDevice(await TestGame.enter({ level: 30 }));
		running = device;
		http.transport = (address, init) => device.serve(address, init);
		runtime.pose(await hostOf(device));
		// What is known of channel, page and player stays for good, but each test is another device.
		Object.assign(platformStorage, new PlatformStorage());
		Object.assign(SDKMgr.instance, new SDKMgr());
		Object.assign(CommonLogin.instance, new CommonLogin());
		app.server.config = { id: SERVER };
		account.logIn({ loginname: device.account }, SERVER);
		account.loginType = 1;
		return device;
	}

	async fetch(address: string, init?: RequestInit): Promise<Response> {
		const [, bundle] = /(\w+)\/config\.json$/.exec(address) ?? [];
		if (bundle) return Response.json({ name: bundle });
		return accounts.answer(new Request(new URL(address, this.origin), init));
	}

	async choose(title: string): Promise<number | undefined> {
		this.shown.push(title);
		return this.choice;
	}

	tell(text: string): void {
		this.shown.push(text);
	}

	place(): () => void {
		this.buttons++;
		return () => this.buttons--;
	}

	open(address: string): void {
		this.opened.push(address);
	}

	restart(): void {
		this.restarts++;
	}

	close(): void {
		moneyOrder.finish();
		this.game.close();
		http.transport = async () => Response.json({ status: 0, info: "" });
		runtime.pose();
		app.hotUpdate = undefined;
	}

	/** A request that the service does not know, or whose signature it refuses, is marked. */
	private async serve(address: string, init?: RequestInit): Promise<Response> {
		const { pathname, searchParams } = new URL(address, this.origin);
		const params = [...((init?.body as URLSearchParams) ?? searchParams)].map(
			([name, value]) =>
				value && UNSTEADY.test(name) ? name : `${name}=${value}`,
		);
		const line = [init?.method ?? "GET", pathname, ...params].join(" ");
		const place = this.requests.push(line) - 1;
		const answer =
			this.interfere(pathname) ?? (await this.fetch(address, init));
		const isRefused =
			answer.status === 404 || (await answer.clone().text()).includes("签名");
		if (isRefused) this.requests[place] = `REFUSED ${line}`;
		return answer;
	}
}
