import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { type Fault, onFault } from "#engine/fault";
import { Label } from "#engine/Label";

/** Shows developers the last error of the program, until they close it. In a finished build errors go to the console alone. */
export class ErrorReporter extends Component {
	/** Errors that come again and again are closed once. */
	private readonly closed = new Set<string>();

	override onAdd(): void {
		if (import.meta.env.DEV) this.atEnd(onFault((fault) => this.show(fault)));
	}

	override onLoad(): void {
		this.node.part("close_btn", Button).onClick(() => {
			this.closed.add(this.label.text);
			this.node.active = false;
		});
	}

	private get label(): Label {
		return this.node.part("error_txt", Label);
	}

	private show({ doing, error }: Fault): void {
		const text = `${doing}: ${error instanceof Error ? error.message : error}`;
		if (this.closed.has(text)) return;
		this.label.text = text;
		this.node.active = true;
	}
}
