#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

namespace {

// An older way to say whom a skill looks for; see SearchUnitConfig. Nothing reads it.
struct UnitFindConfig
{
	float RequiredEnergy = 0;
	int MinCount = 0;
	int MaxCount = 0;
	Owned<IUnitCondition> UnitConditions;
	Vector2 SideRange;
	float ForwardBeginDistance = 0;
	float ForwardDistance = 0;
	bool SearchBackward = false;
	bool MustBeUnitBackward = false;
	bool AllowUnitsBetweenTarget = false;
	List<Owned<IUnitCondition>> Conditions = Empty; // what the units must be like

	DESCRIBED(UnitFindConfig)
};

} // namespace

DESCRIBE(UnitFindConfig, RequiredEnergy, MinCount, MaxCount, UnitConditions, SideRange, ForwardBeginDistance, ForwardDistance,
	SearchBackward, MustBeUnitBackward, AllowUnitsBetweenTarget, Conditions)

} // namespace rooftop
