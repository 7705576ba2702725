/*
 * Declares the component that holds a unit's stats in two sets, along with its last hit and last
 * attack. Modificators act on the dynamic set, while the static set gets only its base values from
 * InitStats.
 */
#pragma once

#include "game/units/DecoratedStats.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

class UnitStatsStorage final : public UnitComponent, public IUnitStats
{
public:
	// Throws until InitStats has supplied a preset.
	const UnitPreset& Preset() const override;

	float GetStat(std::string_view name) const override { return _dynamic.GetStat(name); }
	float GetStaticStat(std::string_view name) const override { return _static.GetStat(name); }

	using Decorator = std::shared_ptr<const UpdateStatsDecorator>;
	void AddFirstModificator(Decorator decorator) override { _dynamic.AddFirstModificator(std::move(decorator)); }
	void AddLastModificator(Decorator decorator) override { _dynamic.AddLastModificator(std::move(decorator)); }
	void RemoveModificator(const Decorator& decorator) override { _dynamic.RemoveModificator(decorator); }
	// Speaks for the dynamic stats only.
	const Event<std::span<const std::string_view>>& StatsChanged() const override { return _dynamic.StatsChanged(); }

	// Callers get the stored record itself and can write into it.
	LastHitData& LastHit() override { return _lastHit; }
	// The namespace is spelled out because inside the class the name means this method, not the
	// type.
	rooftop::LastAttack& LastAttack() override { return _lastAttack; }

	void InitStats(std::shared_ptr<const UnitPreset> preset, std::span<const Stat> levelStats, int skillEnergy) override;

	DESCRIBED(UnitStatsStorage)

private:
	// Shared ownership keeps the preset alive for those who hold the reference from Preset, until
	// another InitStats replaces it.
	std::shared_ptr<const UnitPreset> _preset;
	DecoratedStats _dynamic;
	DecoratedStats _static;
	LastHitData _lastHit;
	rooftop::LastAttack _lastAttack;
};

} // namespace rooftop
