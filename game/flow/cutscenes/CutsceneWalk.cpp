/*
 * Animates a unit that a cutscene moves, by measuring how far its body gets in each frame. It sets
 * only the animator, not the position. The loop begun by Start runs until Stop, or until the unit
 * is gone.
 */
#include "game/flow/cutscenes/CutsceneWalk.h"

#include "engine/flow/Waits.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

// 1 is running.
static void ShowPace(const IUnit& unit, float pace)
{
	unit.Animator().SetMovementSpeed(pace);
	unit.Animator().SetAnimatorBool(UnitAnimatorUtility::IsRun, pace >= 1);
}

void CutsceneWalk::Start(IUnit& unit)
{
	_unit = unit;
	_flows.Start(Walk());
}

void CutsceneWalk::Stop()
{
	// The loop ends first, so that it can't set a pace after the reset to 0.
	_flows.Stop();
	if (const IUnit* unit = std::exchange(_unit, {}).Get())
		ShowPace(*unit, 0);
}

Flow<> CutsceneWalk::Walk()
{
	constexpr float Sprint = 2; // whoever is faster was put elsewhere
	Vector3 last = _unit->Body().Position();
	while (true)
	{
		const float seconds = FrameTime(); // the cutscene moves him later in this frame
		co_await NextFrame();
		if (!_unit)
			co_return;
		const Vector3 place = _unit->Body().Position();
		const float run = _unit->Movement().RunSpeed() * seconds; // nothing in a pause
		if (run > 0)
		{
			// With a run speed of 5 and a frame of 0.02 seconds, `run` is 0.1: a step of 0.05
			// gives pace 0.5, and one of 0.3 gives 3, which is shown as standing.
			const float pace = Distance(last, place) / run;
			ShowPace(*_unit, pace <= Sprint ? pace : 0);
		}
		// Updated after a jump or a pause too, so the next step is measured from the new place.
		last = place;
	}
}

} // namespace rooftop
