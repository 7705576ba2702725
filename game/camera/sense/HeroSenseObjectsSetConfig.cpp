/*
 * Looks up how each type of object is shown, and makes a missing entry an error when the settings
 * are checked rather than in the middle of a search.
 */
#include "game/camera/sense/HeroSenseObjectsSetConfig.h"

#include "base/Errors.h"
#include "base/text/Format.h"

namespace rooftop {

DESCRIBE(HeroSenseObjectConfig, HighlightColor, LocationTime, OutlineWidth, OutlineDownsampling, EnableOutline,
	OutlineActivationDuration, OutlineDeactivationDuration, SeeThroughMode, SeeThroughColor, SeeThroughBorderWidth,
	SeeThroughIntensity, SeeThroughNoise)
DESCRIBE(HeroSenseObjectsSetConfig, Items)

const HeroSenseObjectConfig& HeroSenseObjectsSetConfig::GetHighlightConfig(HeroSenseObjectType type) const
{
	if (const HeroSenseObjectConfig* config = Items.Find(type))
		return *config;
	// The result is a reference into Items, so there is no default to fall back on and a missing
	// type must throw.
	throw FormatException(Format("It must say how the hero's sense shows the type {0}.", type));
}

void HeroSenseObjectsSetConfig::Check() const
{
	// Called only for the exception; the results are dropped. A new type needs a line here to be
	// checked as well.
	GetHighlightConfig(HeroSenseObjectType::Enemy);
	GetHighlightConfig(HeroSenseObjectType::LootBox);
}

} // namespace rooftop
