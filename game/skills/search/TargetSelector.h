/*
 * Holds the one selected unit behind the selector interface, as a reference to the unit and not to
 * the selectable object that was passed in.
 */
#pragma once

#include "base/Ref.h"
#include "game/skills/ITargetSelector.h"

namespace rooftop {

class SelectableUnit final : public ISelectableTarget
{
public:
	IUnit* Unit() const override { return _unit.Get(); }
	void SetSelectState(bool) override {} // nothing shows it
	void SetTarget(IUnit* unit) override;

private:
	Ref<IUnit> _unit;
};

class TargetSelector final : public ITargetSelector
{
public:
	void Reset() override;
	void SetTarget(const ISelectableTarget& selectableTarget) override;

private:
	SelectableUnit _target;
};

} // namespace rooftop
