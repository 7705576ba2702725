#pragma once

#include "tests/game/units/UnitWorld.h"
#include "tests/play/Touches.h"

namespace rooftop {

class IUnit;
struct CharacterId;

// The player's hero stands in the middle of the street, under the battle screen and at its buttons.
class StreetHero : public UnitWorld, public Touches
{
protected:
	// Who becomes the player's.
	explicit StreetHero(CharacterId hero);

	IUnit& Hero();

	std::vector<std::string> Errors() const;
};

} // namespace rooftop
