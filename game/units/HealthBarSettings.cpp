/*
 * Describes the health bar settings, in which the player's bar is needed, and finds the portraits
 * of elite enemies.
 */
#include "game/units/HealthBarSettings.h"

#include "engine/assets/ContentRule.h"
#include "game/units/UnitPreset.h"
#include "ui/widgets/HealthBarConfiguration.h"

namespace rooftop {

DESCRIBE(UnitPortraitConfiguration, UnitPreset, UnitPortrait)
DESCRIBE(EliteHealthBarConfiguration, Portraits, DistanceToHide)
DESCRIBE(HealthBarSettings, Player, Enemy, EnemyShield, Car, Character, Elite)
RULE(HealthBarSettings, Player, Needed())

SpriteAssetId EliteHealthBarConfiguration::FindUnitPortrait(const UnitPreset& preset) const
{
	// Presets are compared by address, so an equal copy finds nothing; the first entry for a
	// preset wins.
	for (const UnitPortraitConfiguration& portrait : Portraits)
		if (portrait.UnitPreset.get() == &preset)
			return portrait.UnitPortrait;
	return {};
}

} // namespace rooftop
