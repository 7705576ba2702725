/*
 * Passes metrics on from the observable to the consumers, between Initialize and Dispose.
 */
#include "app/signals/GameMetricController.h"

#include "metagame/rules/metrics/IGameMetricConsumer.h"
#include "metagame/rules/metrics/IGameMetricObservable.h"

namespace rooftop {

void GameMetricController::Initialize()
{
	// The listener holds this, so the subscription is kept as a member for Dispose to end. Metrics
	// written before this call don't reach the consumers.
	_subscription = _gameMetricObservable.Subscribe(
		[this](const GameMetricSignal& signal) { Consume(signal); });
}

void GameMetricController::Consume(const GameMetricSignal& signal)
{
	for (IGameMetricConsumer& consumer : _consumers)
		consumer.ConsumeMetric(signal.GameMetric);
}

} // namespace rooftop
