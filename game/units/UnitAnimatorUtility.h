/*
 * Holds the texts that the game shares with animation controllers and clips: parameters that go to
 * a controller, and events that come back from clips. Nearly all parameters are AnimatorKey values
 * made from their text, while the events are plain text. The spelling is the whole agreement, so a
 * text changed here has to change in the controllers or clips as well. One function also leads
 * from an inverse kinematics goal to the bone of the same name.
 */
#pragma once

#include "engine/animation/AnimatorKey.h"
#include "engine/animation/HumanBone.h"
#include "engine/animation/InverseKinematics.h"

// What the animation controllers of all units and the game agree on.

namespace rooftop {

// Parameters of the controllers. A trigger with variants also has the whole number "<its name>Id".
struct UnitAnimatorUtility
{
	// This trigger and the next are plain text, not an AnimatorKey, so the name of their number
	// can be put together from them: "IdleStyle" and "Id" give "IdleStyleId", which is the text of
	// IdleStyleIndex below.
	static constexpr const char* StandUpTrigger = "StandUp";
	static constexpr const char* IdleStyleTrigger = "IdleStyle";

	static constexpr AnimatorKey InterruptTrigger = "interrupt";
	static constexpr AnimatorKey HitTrigger = "Hit";
	static constexpr AnimatorKey HitIndex = "HitId";
	static constexpr AnimatorKey DefendTransitionTrigger = "DefendTrigger";
	static constexpr AnimatorKey Death = "Death";               // a bool
	static constexpr AnimatorKey DeathTrigger = "DeathTrigger";
	// This one doesn't follow the rule of the added "Id": "DeathTrigger" would give
	// "DeathTriggerId". The same goes for SetWeaponIndex, so take these constants and don't build
	// the names.
	static constexpr AnimatorKey DeathIndex = "DeathType";
	static constexpr AnimatorKey SetWeaponTrigger = "SetWeapon";
	static constexpr AnimatorKey SetWeaponIndex = "WeaponType";
	static constexpr AnimatorKey IdleStyleIndex = "IdleStyleId";
	static constexpr AnimatorKey MoveStyle = "MoveStyle";
	static constexpr AnimatorKey RotateDirection = "RotateDirection"; // -1 to 1; 1 is right
	static constexpr AnimatorKey RotationEnabled = "Rotate";
	static constexpr AnimatorKey RotationStartTrigger = "StartRotate";
	static constexpr AnimatorKey Falling = "Falling";
	static constexpr AnimatorKey IsRelaxed = "IsRelaxed";
	static constexpr AnimatorKey BehaviourScenarioTrigger = "BehaviourScenario";
	static constexpr AnimatorKey ForceClimbingTrigger = "ForceClimbing";
	static constexpr AnimatorKey IsRun = "IsRun";
	static constexpr AnimatorKey IsGrounded = "isGrounded";
	static constexpr AnimatorKey IsOnPillar = "isOnPillar";
	static constexpr AnimatorKey IsCrouch = "IsCrouch";
	static constexpr AnimatorKey MovementSpeed = "MovementSpeed";
	static constexpr AnimatorKey MovementSpeedCorrector = "MoveSpeedCorrector";
	static constexpr AnimatorKey IsClimbing = "IsClimbing";
	static constexpr AnimatorKey ClimbSpeed = "ClimbSpeed";
	static constexpr AnimatorKey MoveSide = "MoveSide";
	static constexpr AnimatorKey MoveForward = "MoveForward";
	static constexpr AnimatorKey ForwardTilt = "ForwardTilt";
	static constexpr AnimatorKey LookY = "LookY"; // -1 to 1, how far up it aims

	static constexpr HumanBone GetBone(IkGoal goal)
	{
		switch (goal)
		{
			case IkGoal::LeftFoot: return HumanBone::LeftFoot;
			case IkGoal::RightFoot: return HumanBone::RightFoot;
			case IkGoal::LeftHand: return HumanBone::LeftHand;
			case IkGoal::RightHand: return HumanBone::RightHand;
		}
		// Reached only by a value outside the four cases. The switch has no default, so a compiler
		// that warns of unhandled enumerators can point here when IkGoal grows.
		return HumanBone::Chest;
	}
};

// What clips tell whoever listens to `IUnitAnimator::AnimationEvent`.
struct AnimatorEventsConfig
{
	static constexpr const char* CheckForHit = "check4Hit";
	static constexpr const char* CheckForSpecialHit = "check4Special";
	static constexpr const char* CheckForHitStart = "check4HitStart";
	static constexpr const char* CheckForHitEnd = "check4HitEnd";
	static constexpr const char* WebSpawn = "spawnWeb";
	static constexpr const char* WebDespawn = "despawnWeb";
	static constexpr const char* WebShoot = "webShoot";
	static constexpr const char* Throw = "throw";
	static constexpr const char* PickUp = "pickUp";
	// Clips have to carry the text, not the member's name: here it is "addEvasion", and
	// StopEvasion is "removeEvasion".
	static constexpr const char* StartEvasion = "addEvasion";
	static constexpr const char* StopEvasion = "removeEvasion";
	static constexpr const char* StartMove = "startMove";
	static constexpr const char* StopMove = "stopMove";
	static constexpr const char* StartJump = "startJump";
	static constexpr const char* Shoot = "shoot";
	static constexpr const char* WebYank = "webYank";
	static constexpr const char* ShakeCam = "shakeCam";
	static constexpr const char* StartLongAttack = "startLongAttack";
	static constexpr const char* StopLongAttack = "stopLongAttack";
};

} // namespace rooftop
