#pragma once

#include "base/ids/CharacterId.h"

namespace rooftop {

class ICharacterConfiguration;
class IGameSettingsConfiguration;

// Whether a skin of this hero comes with the hero, if the player lacks it. Heroes that were taken out of the game
// stay out.
bool BringsHero(const IGameSettingsConfiguration& settings, const ICharacterConfiguration& heroes, CharacterId hero);

} // namespace rooftop
