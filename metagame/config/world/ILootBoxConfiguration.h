#pragma once

#include "base/ids/SceneId.h"
#include "metagame/core/LootBoxType.h"

#include <memory>

namespace rooftop {

struct IContent;

class ILootBoxConfiguration
{
public:
	virtual ~ILootBoxConfiguration() = default;

	virtual std::shared_ptr<const IContent> GetReward(SceneId sceneId, LootBoxType lootBoxType) const = 0;

	// Whether boxes of this type count only in unlocked districts.
	virtual bool IsLockedByDistrictLocker(LootBoxType lootBoxType) const = 0;
};

} // namespace rooftop
