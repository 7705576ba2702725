/*
 * Maps ids to brains that it doesn't own.
 */
#pragma once

#include "game/enemies/IBotsBrain.h"

#include <unordered_map>

namespace rooftop {

class BotsBrainProvider final : public IBotsBrainProvider
{
public:
	// If the id is already known, the first entry stays and the new brain is ignored.
	void Add(IBotsBrain& brain) override { _brains.try_emplace(brain.Id(), brain); }
	IBotsBrain& Get(BotsBrainId id) const override;
	void Remove(BotsBrainId id) override { _brains.erase(id); }

private:
	std::unordered_map<BotsBrainId, Ref<IBotsBrain>> _brains;
};

} // namespace rooftop
