import type { SandboxHost } from "../tools/vite/sandboxPlugin";
import { Sandbox } from "./Sandbox";

/** Stays the same for the whole run of the dev server, while the sandbox behind it is exchanged. */
interface Host extends SandboxHost {
	sandbox: Sandbox;
}

const known: Host | undefined = import.meta.hot?.data.host;
const host: Host = known ?? open();
if (known) host.sandbox = new Sandbox(host.sandbox);

function open(): Host {
	const opened: Host = {
		sandbox: new Sandbox(),
		request: (...asked) => opened.sandbox.request(...asked),
		upgrade: (...asked) => opened.sandbox.upgrade(...asked),
	};
	process.once("exit", () => opened.sandbox.save());
	for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"] as const)
		process.once(signal, () => {
			opened.sandbox.save();
			// Without this listener the signal would have ended the program.
			if (!process.listenerCount(signal)) process.exit();
		});
	return opened;
}

export default host;

if (import.meta.hot) import.meta.hot.data.host = host;
