#include "game/units/HealthBarSettings.h"

#include "game/units/UnitPreset.h"
#include "ui/widgets/HealthBarConfiguration.h"

namespace rooftop {

DESCRIBE(UnitPortraitConfiguration, UnitPreset, UnitPortrait)
DESCRIBE(EliteHealthBarConfiguration, Portraits, DistanceToHide)
DESCRIBE(HealthBarSettings, Player, Enemy, EnemyShield, Car, Character, Elite)

SpriteAssetId EliteHealthBarConfiguration::FindUnitPortrait(const UnitPreset& preset) const
{
	for (const UnitPortraitConfiguration& portrait : Portraits)
		if (portrait.UnitPreset.get() == &preset)
			return portrait.UnitPortrait;
	return {};
}

} // namespace rooftop
