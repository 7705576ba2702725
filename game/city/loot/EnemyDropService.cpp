/*
 * Listens for lost health and, when a hit leaves an enemy with none, spawns the cash configured
 * for his kind on the ground below him.
 */
#include "game/city/loot/EnemyDropService.h"

#include "base/events/SignalBus.h"
#include "game/city/SpawnLootManager.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/enemies/IEnemyConfiguration.h"
#include "metagame/contents/CashIn.h"
#include "metagame/resources/Cash.h"

#include <algorithm>

namespace rooftop {

void EnemyDropService::Initialize()
{
	_healthLost = _signals.Subscribe<SubtractUnitHealthSignal>([this](const SubtractUnitHealthSignal& signal) {
		const IUnit* unit = signal.Unit.Get();
		// The loss has to be above 0, so a signal without damage for somebody already fallen
		// doesn't drop the cash again.
		const bool hasJustFallen = unit && signal.SubtractedHealth > 0 && unit->Health().CurrentHp() <= 0;
		if (hasJustFallen && unit->Team() == UnitType::Enemy)
			Drop(*unit);
	});
}

void EnemyDropService::Drop(const IUnit& enemy) const
{
	constexpr int MostParts = 10, CashInPart = 100;
	const UnitId& kind = enemy.Stats().Preset().Id;
	const int cash = CashIn(_enemies.GetEnemyDrop(kind).get());
	// Rounds up: 250 cash makes 3 parts, as the last 50 get their own, and from 901 on it stays at
	// 10.
	const int parts = std::min(MostParts, cash / CashInPart + (cash % CashInPart > 0));
	SpawnLootManager::Instance()->SpawnCollectableCash(Cash(cash), kind, GroundBelow(enemy), parts);
}

} // namespace rooftop
