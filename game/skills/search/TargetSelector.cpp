/*
 * Keeps the selected unit and switches its select state off before it is replaced and on
 * afterwards.
 */
#include "game/skills/search/TargetSelector.h"

#include "game/units/IUnit.h"

namespace rooftop {

void SelectableUnit::SetTarget(IUnit* unit) { _unit = unit; }

void TargetSelector::Reset()
{
	_target.SetSelectState(false);
	_target.SetTarget(nullptr);
}

void TargetSelector::SetTarget(const ISelectableTarget& selectableTarget)
{
	// Callers may repeat the same unit at each tick; the state then isn't switched again.
	if (_target.Unit() == selectableTarget.Unit())
		return;
	_target.SetSelectState(false);
	_target.SetTarget(selectableTarget.Unit());
	_target.SetSelectState(true);
}

} // namespace rooftop
