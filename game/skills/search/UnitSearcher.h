#pragma once

#include "engine/scene/LayerMask.h"
#include "game/skills/search/VolumeScanner.h"

namespace rooftop {

struct Vector3;

// Looks for a unit's enemies, as a skill or somebody else wants it. Make one and keep it: it allocates nothing once it has
// seen as many as there are.
class UnitSearcher
{
public:
	// The configurations must outlive it.
	UnitSearcher(IUnit& unit, const SearchUnitConfig& config, const TargetsSearchConfig& ranking);

	const SearchUnitConfig& Config() const { return _config; }
	IVolumeScanner& Scanner() const { return *_scanner; }
	bool CanSearch() const;
	bool AvailableWithoutTargets() const;

	// The best first, without those who are hidden. The span is valid until the next search.
	std::span<const Ref<IUnit>> GetUnits();

	// All enemies whose bodies reach into the circle.
	std::vector<Ref<IUnit>> GetTargetsInRadius(const Vector3& point, float radius) const;

private:
	IUnit& _unit;
	const SearchUnitConfig& _config;
	std::unique_ptr<IVolumeScanner> _scanner;
	LayerMask _obstacles;
	std::vector<Ref<IUnit>> _targets;
};

} // namespace rooftop
