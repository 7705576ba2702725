/*
 * Switches a unit's input off and, if it is falling, waits in a coroutine until it has landed,
 * then puts it on its feet. The same test decides at the start whether to wait and in each update
 * whether the fall is over. The wait also ends when the unit is gone, inactive or steered again,
 * and then nothing more is done to it.
 */
#include "game/movement/ComeToRest.h"

#include "engine/flow/Waits.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitChanges.h"
#include "game/units/UnitMotion.h"

namespace rooftop {

static const std::array ComingDown = {UnitAttribute::InAir, UnitAttribute::Falling, UnitAttribute::Landing};
static const std::array HeldInAir = {UnitAttribute::OnPillar, UnitAttribute::WallRunning, UnitAttribute::BeginWallRunning,
	UnitAttribute::Climbing, UnitAttribute::BeginClimbing};
static const std::array WhileFalling = {
	UnitAttribute::Invulnerable, UnitAttribute::WallRunningDisabled, UnitAttribute::BlockAirControls};

// Who glides falls as soon as nobody steers him. Who hovers stays where he is.
static bool Falls(const IUnit& unit)
{
	const IUnitAttributesState& attributes = unit.State().Attributes();
	// A unit with both attributes is gliding, so it doesn't count as hovering and falls once it is
	// off the ground.
	const bool hovers = attributes.Has(UnitAttribute::FloatInAir) && !attributes.Has(UnitAttribute::GlidingInAir);
	return (attributes.HasAny(ComingDown) || !unit.Body().IsGrounded()) && !hovers && !attributes.HasAny(HeldInAir)
		&& !IsDead(unit);
}

Flow<> ComeToRest(Ref<IUnit> unit)
{
	unit->Input().EnableInput(false);
	if (!Falls(*unit))
		co_return;

	constexpr float LongestFall = 5; // seconds
	const double end = GameTime() + LongestFall;
	UnitChanges changes;
	changes.Apply(*unit, WhileFalling);
	unit->SetActive(true); // or else it would hang there
	unit->Movement().StopMove();
	const auto isLeftAlone = [&] { return unit && unit->IsActive() && unit->State().DisableMovementInput(); };
	// The order matters: `Falls` reads the unit, so `isLeftAlone` must first have found that it
	// still exists. After 5 seconds the wait ends even in mid-air.
	co_await UpdatesUntil([&] { return !isLeftAlone() || !Falls(*unit) || GameTime() >= end; });
	if (!isLeftAlone())
		co_return;
	// The input is still off here; the call interrupts what the unit does by now, before it is put
	// on its feet.
	unit->Input().EnableInput(false);
	PutOnFeet(*unit, unit->Body().Position()); // it might crouch
}

} // namespace rooftop
