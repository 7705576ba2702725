#pragma once

namespace rooftop {

class IUnit;

// Something that can be shown as selected.
class ISelectableTarget
{
public:
	virtual ~ISelectableTarget() = default;

	virtual IUnit* Unit() const = 0; // null while there is none
	virtual void SetSelectState(bool isSelected) = 0;
	virtual void SetTarget(IUnit* unit) = 0;
};

// Keeps the one unit that the player's hero has in view.
class ITargetSelector
{
public:
	virtual ~ITargetSelector() = default;

	virtual void Reset() = 0;
	virtual void SetTarget(const ISelectableTarget& selectableTarget) = 0;
};

} // namespace rooftop
