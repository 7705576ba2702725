#pragma once

#include "base/Ref.h"
#include "base/maths/BezierCurve.h"

#include <array>

namespace rooftop {

class CarController;
class Junction;
struct RoadLane;

// A car's place among the others. It is listed in its lane, in the one that it changes to, and in the one behind the
// junction as soon as it may go there. So each sees the others on its way, also behind a corner.
class CarWay
{
public:
	explicit CarWay(CarController& car) : _car(car) {}
	~CarWay() { Leave(); }

	// Lists it where its state says that it is.
	void Update();

	// Takes the car out of its lanes and its junction. `LoseRoads` is for roads that don't exist any more.
	void Leave();
	void LoseRoads() { _lanes = {}; }

	// Whether it may leave its lane for the next road. It keeps that right until it arrives or chooses another road.
	bool TryEnterJunction();
	void LeaveJunction();
	bool IsInJunction() const { return static_cast<bool>(_junction); }
	BezierWay PathThroughJunction() const;

	// Metres that it can drive on: to the gap that it keeps to others, and to the end of its lane if it has to wait there.
	float FreeWay() const;

	// Metres from the lane's input; below 0 for a car that is still coming.
	float PlaceOn(const RoadLane& lane) const;

	// Whether there is room to change into the lane, or to appear there.
	bool IsLaneFree(const RoadLane& lane) const;
	static bool IsLaneFree(const RoadLane& lane, float place, const CarController* exceptFor = nullptr);
	bool IsInTheWay(const RoadLane& lane, float place) const; // whether it blocks somebody who would like to be there

	// Whether another car in its lane is so near ahead that neither could leave if this one went first.
	bool IsBehindOthers() const;

private:
	bool StandsUntilGone(const CarController& other) const; // it waits to change into the other's lane, behind it
	float GapTo(const CarController& other, float way) const;

	// Where it is listed. Each lane may be missing.
	enum ListedIn { Own, ChangingTo, BehindJunction, ListedInCount };
	using Lanes = std::array<RoadLane*, ListedInCount>;

	CarController& _car;
	Lanes _lanes{};
	Ref<Junction> _junction;
};

} // namespace rooftop
