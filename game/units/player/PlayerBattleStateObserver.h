#pragma once

#include "game/units/UnitComponent.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class IActiveEnemyProvider;

// The player is in battle as long as somebody is after him.
class PlayerBattleStateObserver final : public UnitComponent
{
public:
	float UpdateTickRate = 0.2f; // seconds between two checks

	void Construct(const IActiveEnemyProvider& enemies) { _enemies = &enemies; }

	void WhenCreated() override { _observation.Start(ObserveBattleState()); }
	void WhenDestroyed() override { _observation.Stop(); }

	DESCRIBED(PlayerBattleStateObserver)

private:
	Flow<> ObserveBattleState();
	void TryUpdateBattleState();

	const IActiveEnemyProvider* _enemies = nullptr;
	CoroutineContainer _observation; // goes on while the unit is inactive
};

} // namespace rooftop
