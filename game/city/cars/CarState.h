#pragma once

#include "base/maths/BezierCurve.h"
#include "base/maths/Quaternion.h"
#include "game/city/ICar.h"
#include "game/city/roads/Road.h"

#include <limits>

namespace rooftop {

// To which side a car turns, and the lamps that show it.
enum class SignalType
{
	Left = 0,
	Right = 1,
	Both = 2,
	None = 3,
};
ENUM(SignalType, Left, Right, Both, None)

// The side of the road to which a car drifts when nothing is in its way.
enum class PreferredLane
{
	Left = 0,
	Right = 1,
	Both = 2,
};

// What a car knows while it drives: its states share it. Times are those of the game.
struct CarState : CarStatus
{
	static constexpr float Infinity = std::numeric_limits<float>::infinity();
	static constexpr double LongAgo = -1000;

	Vector3 Position;
	Quaternion Rotation = Quaternion::Identity;
	float PureVelocity = 0;      // the speed that it would have if nothing stopped it

	Ref<Road> CurrentRoad;
	int CurrentLane = 0;         // if it equals the number of lanes, the car is on the roadside
	Ref<Road> NextRoad;          // behind the junction; none if no road is open
	int NextLane = 0;
	int CurrentChangeLane = 0;   // where it changes to, or would like to
	bool ChangeLaneRequested = false;
	rooftop::PreferredLane PreferredLane = rooftop::PreferredLane::Both;
	SignalType CurrentSignal = SignalType::None;
	SignalType NextSignal = SignalType::None; // for the turn at the end of its lane

	bool ReachOutputPoint = false; // its lane ends here
	bool ForceTurn = false;        // its lane is closed to it
	bool MaskWasUpdated = false;   // other roads are open now
	bool Parking = false;          // until it stands at the roadside
	bool MoveToOutput = false;     // there is no room to park here

	BezierWay TurnPath{BezierCurve{}}; // the curve that it follows, or will through the junction
	float MoveDistance = 0;        // on that curve
	bool IsTurning = false;        // through a junction

	float ObstacleAhead = Infinity; // metres to an obstacle that is no car
	float CachedMaxVelocity = 0;   // the speed of the car ahead; 0 is no limit
	double StopBeginningTime = LongAgo; // when something was too near
	double ForceMoveCompleteTime = 0; // until then, nothing near it stops it
	double LastFreeMovementTime = 0;  // in a turn with nobody ahead
	double NextChangeLaneTime = 0;
	float StuckDuration = 0; // seconds that it has waited where it can't go on
};

} // namespace rooftop
