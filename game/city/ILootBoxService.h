#pragma once

#include "base/events/Property.h"

#include <memory>

namespace rooftop {

class BaseLootBoxObject;
enum class LootBoxType;
struct IContent;

// The loot boxes within the player's reach.
class ILootBoxService
{
public:
	virtual ~ILootBoxService() = default;

	// The most valuable one, and of equal ones the first that came into reach; not set if there is none.
	virtual const Property<Ref<BaseLootBoxObject>>& FirstAvailableLootBox() const = 0;

	virtual std::shared_ptr<const IContent> GetLootBoxReward(LootBoxType type) const = 0; // in this scene

	// The player gets the reward, and the first box of the type in reach opens. If there is none any more, because he walked
	// on during an ad, it is the one for which he asked, and if that is gone, none.
	virtual void OpenLootBox(LootBoxType type, const Ref<BaseLootBoxObject>& asked,
		const std::shared_ptr<const IContent>& reward) = 0;

	virtual void AddLootBox(BaseLootBoxObject& box) = 0;
	virtual void RemoveLootBox(const BaseLootBoxObject& box) = 0;
	virtual void RemoveAllLootBoxes() = 0;
};

} // namespace rooftop
