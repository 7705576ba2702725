#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"

#include <span>

namespace rooftop {

class IUnit;

// Whom all enemies may attack: the player's unit, and those whom he defends.
class IBotTargetsStorage
{
public:
	virtual ~IBotTargetsStorage() = default;

	virtual std::span<const Ref<IUnit>> Targets() const = 0; // the live list
	virtual const Event<IUnit&>& OnTargetAdd() const = 0;
	virtual const Event<IUnit&>& OnTargetRemove() const = 0;

	virtual void Add(IUnit& target) = 0;
	virtual void Remove(IUnit& target) = 0;
	virtual void Clear() = 0;
};

} // namespace rooftop
