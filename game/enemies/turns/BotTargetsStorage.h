/*
 * Holds the list of targets and the two events through which others follow its changes.
 */
#pragma once

#include "game/enemies/IBotTargetsStorage.h"

#include <vector>

namespace rooftop {

class BotTargetsStorage final : public IBotTargetsStorage
{
public:
	// The span looks into the vector itself, so don't keep it across Add, Remove or Clear.
	std::span<const Ref<IUnit>> Targets() const override { return _targets; }
	const Event<IUnit&>& OnTargetAdd() const override { return _targetAdded; }
	const Event<IUnit&>& OnTargetRemove() const override { return _targetRemoved; }

	void Add(IUnit& target) override;
	void Remove(IUnit& target) override;
	void Clear() override { _targets.clear(); }

private:
	std::vector<Ref<IUnit>> _targets;
	Event<IUnit&> _targetAdded;
	Event<IUnit&> _targetRemoved;
};

} // namespace rooftop
