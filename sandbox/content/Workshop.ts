import { createHash } from "node:crypto";
import { mkdir, readdir, rename, rm, stat, writeFile } from "node:fs/promises";
import { availableParallelism } from "node:os";
import { join } from "node:path";
import { Worker } from "node:worker_threads";
import { build, type Plugin } from "vite";
import { settings } from "#config/settings";
import { clock } from "#engine/clock";
import { traditional } from "./traditional";

const DAY = 24 * 60 * 60 * 1000;

/** What the threads write on pictures comes from their source and from tables. */
const traditionalLetters: Plugin = {
	name: "traditional-letters",
	enforce: "pre",
	transform: (code, id) =>
		id.includes("node_modules")
			? undefined
			: { code: traditional(code), map: null },
};

/** What a thread answers: the product, or why there is none. */
export type Answer<Product> =
	{ readonly product: Product } | { readonly error: string };

interface Bundle {
	readonly version: string;
	readonly folder: string;
	readonly file: string;
}

interface Order<Job, Product> {
	readonly job: Job;
	readonly deliver: (product: Product) => void;
	readonly refuse: (error: Error) => void;
}

/**
 * Does heavy work in threads, so that the game server never waits. The entry is a
 * TypeScript module that answers every message of its parent port with an `Answer`.
 * Node starts threads from plain JavaScript only, so it is bundled first (0.1 s).
 */
export class Workshop<Job, Product> {
	private readonly orders: Order<Job, Product>[] = [];
	private readonly busy = new Map<Worker, Order<Job, Product>>();
	private readonly idle: Worker[] = [];
	private bundled: Promise<Bundle> | undefined;
	private file: string | undefined;

	constructor(
		private readonly entry: string,
		/** Must lie inside the project, so that the threads find its packages. */
		private readonly folder: string,
		/** More than four gain nothing. */
		private readonly threads = Math.min(4, availableParallelism()),
	) {}

	/** The version changes with the code of the entry and of what it imports, not with comments; each has a folder of its own. */
	get bundle(): Promise<Bundle> {
		this.bundled ??= this.pack();
		return this.bundled;
	}

	async order(job: Job): Promise<Product> {
		this.file = (await this.bundle).file;
		return new Promise((deliver, refuse) => {
			this.orders.push({ job, deliver, refuse });
			this.next();
		});
	}

	async close(): Promise<void> {
		const workers = [...this.idle.splice(0), ...this.busy.keys()];
		await Promise.all(workers.map((worker) => worker.terminate()));
	}

	private async pack(): Promise<Bundle> {
		const built = await build({
			configFile: false,
			envDir: false,
			// What threads make must not depend on the settings of a deployment.
			envPrefix: "WORKSHOP_",
			logLevel: "warn",
			plugins: settings.edition === "tw" ? [traditionalLetters] : [],
			build: {
				ssr: this.entry,
				write: false,
				target: "node20",
				rolldownOptions: { output: { comments: false } },
			},
		});
		const [chunk] = "output" in built ? built.output : [];
		if (!chunk) throw new Error(`nothing bundled from ${this.entry}`);
		const version = createHash("md5")
			.update(chunk.code)
			.digest("hex")
			.slice(0, 8);
		const folder = join(this.folder, version);
		const file = join(folder, "thread.mjs");
		await mkdir(folder, { recursive: true });
		await writeFile(`${file}.${process.pid}`, chunk.code);
		await rename(`${file}.${process.pid}`, file);
		await this.forgetOldVersions(version);
		return { version, folder, file };
	}

	/** Those of the last day stay: another server may be working with one of them. */
	private async forgetOldVersions(present: string) {
		const yesterday = clock.date.getTime() - DAY;
		for (const name of await readdir(this.folder)) {
			const path = join(this.folder, name);
			const used = await stat(path).catch(() => undefined);
			if (name !== present && used && used.mtimeMs < yesterday)
				await rm(path, { recursive: true, force: true });
		}
	}

	/** One job a thread at a time: memory of canvases is freed between two messages only. */
	private next() {
		const [order] = this.orders;
		const worker = order && (this.idle.pop() ?? this.hire());
		if (!worker) return;
		this.orders.shift();
		this.busy.set(worker, order);
		worker.ref();
		worker.postMessage(order.job);
	}

	private hire(): Worker | undefined {
		if (!this.file || this.busy.size + this.idle.length >= this.threads) return;
		const worker = new Worker(this.file);
		worker.on("message", (answer: Answer<Product>) => {
			const order = this.leave(worker);
			worker.unref();
			this.idle.push(worker);
			if ("product" in answer) order?.deliver(answer.product);
			else order?.refuse(new Error(answer.error));
			this.next();
		});
		worker.on("error", (error: Error) => this.leave(worker)?.refuse(error));
		worker.on("exit", () => {
			this.leave(worker)?.refuse(new Error(`${this.entry} has ended`));
			const place = this.idle.indexOf(worker);
			if (place >= 0) this.idle.splice(place, 1);
			this.next();
		});
		return worker;
	}

	private leave(worker: Worker): Order<Job, Product> | undefined {
		const order = this.busy.get(worker);
		this.busy.delete(worker);
		return order;
	}
}
