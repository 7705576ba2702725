#pragma once

#include "base/container/All.h"
#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class IGameMetricConsumer;
class IGameMetricObservable;
struct GameMetricSignal;

// Hands every metric to all consumers, in the order in which they are bound.
class GameMetricController final : public INeedInitialize, public IDisposable
{
public:
	GameMetricController(IGameMetricObservable& gameMetricObservable, All<IGameMetricConsumer> consumers)
		: _gameMetricObservable(gameMetricObservable), _consumers(std::move(consumers)) {}

	void Initialize() override;
	void Dispose() override { _subscription.End(); }

private:
	void Consume(const GameMetricSignal& signal);

	IGameMetricObservable& _gameMetricObservable;
	All<IGameMetricConsumer> _consumers;
	Subscription _subscription;
};

} // namespace rooftop
