#pragma once

#include "base/events/Subscription.h"
#include "game/signals/ISignalObservable.h"
#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class IEnemyConfiguration;
class IUnit;

// An enemy who is beaten by a hit leaves the cash that he had on him.
class EnemyDropService final : public INeedInitialize
{
public:
	EnemyDropService(ISignalObservable& signals, const IEnemyConfiguration& enemies) : _signals(signals), _enemies(enemies) {}

	void Initialize() override;

private:
	void Drop(const IUnit& enemy) const;

	ISignalObservable& _signals;
	const IEnemyConfiguration& _enemies;
	Subscription _healthLost;
};

} // namespace rooftop
