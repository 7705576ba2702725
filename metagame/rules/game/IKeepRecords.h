#pragma once

#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

// For services that keep records of the player's game: they are initialised again when another game takes its place.
class IKeepRecords : public INeedInitialize
{
};

} // namespace rooftop
