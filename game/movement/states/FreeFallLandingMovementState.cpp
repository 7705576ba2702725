/*
 * Holds a unit that touches down until it can go on, while its velocity still carries it. Enter
 * plays an animation and turns the seconds that this returns into an exit time. Move gives up the
 * Landing attribute once that time is reached, and Exit tells the rest of the game that the unit
 * has landed. The derived state replaces only the choice of animation, and falls back to the
 * common one.
 */
#include "game/movement/states/FreeFallLandingMovementState.h"

#include "base/events/SignalBus.h"
#include "engine/frame/FrameLoop.h"
#include "game/camera/ICameraManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/states/FreeFallMoveStateSettings.h"
#include "game/movement/states/FreeFallMovementState.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSignals.h"

namespace rooftop {

DESCRIBE_INTERFACE(FreeFallLandingMovementState)
DESCRIBE(VuvaVorLandingMovementStateSettings, MaxHorizontalVelocity, MinVerticalVelocity, LandingWithStomp)
DESCRIBE_INTERFACE(VuvaVorLandingMovementState)

void FreeFallLandingMovementState::Enter()
{
	_cameraManager.SetCamera(State().InBattle().Value() ? CameraType::Battle : CameraType::Game);
	const float stay = PlayLandingAnimation(Body().HorizontalVelocity().Length());
	_exitTime = GameTime() + stay;
}

float FreeFallLandingMovementState::PlayLandingAnimation(float horizontalVelocity)
{
	const float fallingState = FallingStateOf(Unit, *_freeFallSettings);
	const FreeFallLandingConfig& landing = _freeFallSettings->GetLandingConfig(fallingState, horizontalVelocity);
	// The scale shortens the wait, not the clip: 1.2 seconds with a scale of 0.5 let the unit go
	// on after 0.6.
	return Animator().SetTrigger(landing.LandingAnimation) * landing.AnimationDurationScale;
}

void FreeFallLandingMovementState::Move(Vector2, Vector2, float)
{
	const Clock& clock = FrameLoop::Current().Time();
	ResetSkinLookDirection(Unit);
	Body().ApplyVelocity(clock.DeltaTime());
	if (clock.Time() >= _exitTime)
		Attributes().TryRemove(UnitAttribute::Landing);
}

void FreeFallLandingMovementState::Exit()
{
	// Needed if the state is left before the exit time, when Move hasn't removed it yet.
	Attributes().TryRemove(UnitAttribute::Landing);
	Unit.Events().Tell(UnitLandedSignal{Unit});
}

float VuvaVorLandingMovementState::PlayLandingAnimation(float horizontalVelocity)
{
	// Falling speeds are below 0, hence the minus. With a MinVerticalVelocity of 10, a speed of
	// -12 stomps, but -10 doesn't. A setting below 0 counts as 0, so a rising unit never stomps.
	if (horizontalVelocity >= _landingSettings->MaxHorizontalVelocity
		|| Body().Velocity().y >= -std::max(_landingSettings->MinVerticalVelocity, 0.0f))
		return FreeFallLandingMovementState::PlayLandingAnimation(horizontalVelocity);
	// Move applies the velocity in each frame, so without this she would slide on during the
	// stomp.
	Body().SetVelocity(Vector3::Zero);
	Attributes().TryRemove(UnitAttribute::FloatInAir);
	return Animator().SetTrigger(_landingSettings->LandingWithStomp);
}

} // namespace rooftop
