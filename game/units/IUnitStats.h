#pragma once

#include "base/Ref.h"
#include "game/units/IStatsStorage.h"

#include <vector>

namespace rooftop {

class IUnit;
struct DamageObject;
struct Stat;
struct UnitPreset;

// The last hit that a unit took. Without `Damage` there was none yet.
struct LastHitData
{
	std::shared_ptr<DamageObject> Damage;
	int DeathId = -1;
	float Time = 0;
};

// Whom a unit hit last.
struct LastAttack
{
	std::vector<Ref<IUnit>> Targets;
};

// What kind of unit it is, its numbers, and what it remembers of the fight.
class IUnitStats : public IStatsStorage
{
public:
	virtual const UnitPreset& Preset() const = 0;

	// A stat of the preset, which stays the same for the unit's whole life; 0 if there is none.
	virtual float GetStaticStat(std::string_view name) const = 0;

	virtual rooftop::LastHitData& LastHit() = 0;
	virtual rooftop::LastAttack& LastAttack() = 0;

	// Called once, before the unit gets its skills. The stats of its level decide its health and strength.
	virtual void InitStats(std::shared_ptr<const UnitPreset> preset, std::span<const Stat> levelStats,
		int skillEnergy) = 0;
};

} // namespace rooftop
