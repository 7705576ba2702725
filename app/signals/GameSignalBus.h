#pragma once

#include "base/events/SignalBus.h"
#include "metagame/rules/metrics/IGameMetricObservable.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"

namespace rooftop {

// Game metrics travel as signals of the game. Other signals need nothing in between: `ISignalObserver` and
// `ISignalObservable` are the bus itself.
class GameSignalBus final : public IGameMetricWriter, public IGameMetricObservable
{
public:
	explicit GameSignalBus(SignalBus& signalBus) : _signalBus(signalBus) {}

	void WriteMetric(const IGameMetric& gameMetric) override
	{
		_signalBus.Fire(GameMetricSignal{gameMetric});
	}

private:
	Subscription Add(Listener listener) override { return _signalBus.Subscribe<GameMetricSignal>(listener); }

	SignalBus& _signalBus;
};

} // namespace rooftop
