/*
 * Gives a unit its base stats from a preset and its level, and starts its health and skill energy
 * from them. InitStats must run before Preset is read.
 */
#include "game/units/stats/UnitStatsStorage.h"

#include "base/maths/Saturate.h"
#include "game/combat/DamageObject.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(UnitStatsStorage, UnitComponent)

namespace {

constexpr float HealthWithoutStats = 100;

bool IsBaseHealth(const Stat& stat)
{
	// Only the letters A to Z are lowered, so the comparison ignores case without depending on a
	// locale.
	auto small = [](char letter) { return letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter + ('a' - 'A')) : letter; };
	return std::ranges::equal(stat.Name, std::string_view(StatsUtility::BaseHealth), {}, small, small);
}

} // namespace

const UnitPreset& UnitStatsStorage::Preset() const
{
	if (!_preset)
		throw InvalidOperationException("A unit has no preset before it gets its stats.");
	return *_preset;
}

void UnitStatsStorage::InitStats(
	std::shared_ptr<const UnitPreset> preset, std::span<const Stat> levelStats, int skillEnergy)
{
	_preset = std::move(preset);
	for (const Stat& stat : _preset->Stats.StaticStats)
		_static.SetBase(stat.Name, stat.Value);
	for (const Stat& stat : _preset->Stats.DynamicStats)
		_dynamic.SetBase(stat.Name, stat.Value);
	// Level stats come after those of the preset, so for a name in both, the level's value is set
	// last.
	for (const Stat& stat : levelStats)
		_dynamic.SetBase(stat.Name, stat.Value);

	// Health is sought in the level stats alone. A base health in the preset doesn't count here,
	// and without one in the level stats the unit starts with 100.
	const auto health = std::ranges::find_if(levelStats, IsBaseHealth);
	Unit().Health().Init(SaturatedCast<int>(health == levelStats.end() ? HealthWithoutStats : health->Value));
	Unit().State().SetSkillEnergy(skillEnergy);
}

} // namespace rooftop
