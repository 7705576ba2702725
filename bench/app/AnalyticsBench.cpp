/*
 * Starts the game up to the login and compares the cost of firing one cash flow signal with that
 * of copying and writing a JSON object of the same entries.
 */
#include "app/composition/GameStart.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "base/Log.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/phone/AttributionStandIn.h"
#include "metagame/rules/analytics/AnalyticSignals.h"

#include <nlohmann/json.hpp>

using namespace rooftop;

BENCH(Analytics)
{
	Engine engine;
	Log::Current().KeepLines();
	StartGame(engine);
	RunToLogin(engine);
	engine.Services().Resolve<IDebugOptionsPanel>().Use("Log Events = off");

	SignalBus& signals = engine.Services().Signals();
	const auto earnCash = [&] { signals.Fire(CashFlowAnalyticSignal{.Source = "Bench", .Amount = 10, .Details = "none"}); };
	// Fired once beforehand, so that the event it causes can be read back and serve as the peer's
	// work.
	earnCash();
	const std::string line = AttributionStandIn::Current().Asked.back();
	const std::size_t begin = line.find('{');
	// Cuts out the JSON between the first and the last brace.
	const auto event = nlohmann::ordered_json::parse(line.substr(begin, line.rfind('}') + 1 - begin));
	Compare("tell the studio of a signal, " + std::to_string(event.size()) + " entries (peer: copy and write them)",
		earnCash, [&] {
			nlohmann::ordered_json copy;
			for (const auto& [name, value] : event.items())
				copy[name] = value;
			Keep(copy.dump());
		});
}
