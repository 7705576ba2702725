#pragma once

#include "base/events/Listeners.h"
#include "metagame/rules/metrics/GameMetricSignal.h"

namespace rooftop {

class IGameMetricObservable
{
public:
	virtual ~IGameMetricObservable() = default;

	// The callback takes the signal and runs inside `WriteMetric`.
	template<class Callback>
	Subscription Subscribe(Callback callback)
	{
		return Add(MakeListener<GameMetricSignal>(std::move(callback)));
	}

private:
	virtual Subscription Add(Listener listener) = 0;
};

} // namespace rooftop
