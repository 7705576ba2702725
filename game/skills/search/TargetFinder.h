#pragma once

#include "base/Ref.h"
#include "base/maths/Vector2.h"
#include "game/units/IUnit.h"

#include <span>
#include <vector>

namespace rooftop {

class IUnitCondition;

// Finds somebody in a strip ahead of a unit, or behind it if there is nobody, and stays with him for as long as he is valid.
class TargetFinder
{
public:
	struct Settings
	{
		Vector2 ForwardRange;      // metres ahead, from and to, in any order
		bool ForwardOnly = false;
		bool OnlyGrounded = false;
		bool IsRangeSkill = false; // takes who is the least aside; if false, the nearest of those who aren't too far aside
		const IUnitCondition* Condition = nullptr;
		Vector2 StageRange;        // see `IsInStage`
	};

	TargetFinder(const IUnit& unit, const Settings& settings) : _unit(unit), _settings(settings) {}

	IUnit* Target(); // null if there is none
	void SetTarget(IUnit* target) { _target = target; }
	bool IsTargetValid(const IUnit* unit) const;
	IUnit* Find() const;

private:
	IUnit* Find(std::span<const Ref<IUnit>> candidates, bool isAhead) const;

	const IUnit& _unit;
	const Settings _settings;
	Ref<IUnit> _target;
};

// Whether the unit's x is within this range. (0, 0) is no limit.
bool IsInStage(const IUnit& unit, Vector2 stageRange);

// All of these units if the distance between any two bodies is in this range, or else none.
std::vector<Ref<IUnit>> SelectTargetsOnDistance(std::span<const Ref<IUnit>> units, Vector2 distance);

} // namespace rooftop
