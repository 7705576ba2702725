#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/signals/ISignalObservable.h"

namespace rooftop {

class IEnemyGroupService;
class IUnit;

// Turrets and the like die when nobody is left in their group who could walk. A fatal fall doesn't count.
class StaticUnitDiesOnAloneService final : public IInitialize
{
public:
	StaticUnitDiesOnAloneService(ISignalObservable& signals, const IEnemyGroupService& groups)
		: _signals(signals), _groups(groups) {}

	void Initialize() override;

private:
	void LetAbandonedDie(const IUnit& fallen) const;

	ISignalObservable& _signals;
	const IEnemyGroupService& _groups;
	Subscription _healthLost;
};

} // namespace rooftop
