/*
 * Asks the current animator for the skin at each call, storing none.
 */
#include "game/units/IUnit.h"

#include "game/units/IUnitAnimator.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_INTERFACE(IUnit)

UnitSkin& IUnit::Skin() const { return Animator().Skin(); }

} // namespace rooftop
