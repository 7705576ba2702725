#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct HealthBarConfiguration;
struct UnitPreset;

struct UnitPortraitConfiguration
{
	std::shared_ptr<const rooftop::UnitPreset> UnitPreset;
	SpriteAssetId UnitPortrait;

	DESCRIBED(UnitPortraitConfiguration)
};

// The strong enemies, who have a large bar with their portrait.
struct EliteHealthBarConfiguration
{
	List<UnitPortraitConfiguration> Portraits = Empty;
	float DistanceToHide = 0; // the bar is hidden this far from the player

	// An empty id for any other enemy, whose bar is like all others.
	SpriteAssetId FindUnitPortrait(const UnitPreset& preset) const;

	DESCRIBED(EliteHealthBarConfiguration)
};

// How health bars look.
struct HealthBarSettings
{
	std::shared_ptr<const HealthBarConfiguration> Player; // for the player and everybody on his side
	std::shared_ptr<const HealthBarConfiguration> Enemy;
	std::shared_ptr<const HealthBarConfiguration> EnemyShield;
	std::shared_ptr<const HealthBarConfiguration> Car;
	std::shared_ptr<const HealthBarConfiguration> Character; // on the screens of the heroes
	EliteHealthBarConfiguration Elite;

	DESCRIBED(HealthBarSettings)
};

} // namespace rooftop
