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

	// Of the preset, the same for the whole life; 0 where there is none.
	virtual float GetStaticStat(std::string_view name) const = 0;

	virtual rooftop::LastHitData& LastHit() = 0;
	virtual rooftop::LastAttack& LastAttack() = 0;

	// Once, before the unit gets its skills: its level decides its health and strength.
	virtual void InitStats(std::shared_ptr<const UnitPreset> preset, std::span<const Stat> levelStats,
		int skillEnergy) = 0;
};

} // namespace rooftop
