/*
 * Keeps the boxes within reach sorted by type and publishes the front one. Changes to the list end
 * in TellFirst, which drops boxes that no longer exist before it publishes. Opening applies the
 * reward, opens a matching box and takes it off the list, and then hands the reward to the claim
 * controller.
 */
#include "game/city/loot/LootBoxService.h"

#include "engine/scene/SceneObject.h"
#include "game/city/BaseLootBoxObject.h"
#include "game/city/IDistrictAreas.h"
#include "game/flow/ISceneService.h"
#include "game/interactions/IContentClaimController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/world/ILootBoxConfiguration.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/rules/districts/District.h"
#include "metagame/rules/districts/IDistrictProvider.h"
#include "metagame/rules/rewards/IContentService.h"

#include <algorithm>

namespace rooftop {

std::shared_ptr<const IContent> LootBoxService::GetLootBoxReward(LootBoxType type) const
{
	return _configuration.GetReward(_scenes.CurrentSceneId(), type);
}

// --- In reach

void LootBoxService::AddLootBox(BaseLootBoxObject& box)
{
	if (box.IsCollected() || std::ranges::count(_availableLootBoxes, Ref<BaseLootBoxObject>(box)) || IsLocked(box))
		return;
	// Higher types stand in front, and equal ones in order of arrival: a new box of type 3 goes
	// between the two in a list of types 3 and 1.
	const auto place = std::ranges::find_if(_availableLootBoxes,
		[&](const auto& other) { return !other || other->LootBoxType() < box.LootBoxType(); });
	_availableLootBoxes.insert(place, box);
	TellFirst();
}

bool LootBoxService::IsLocked(const BaseLootBoxObject& box) const
{
	if (!_configuration.IsLockedByDistrictLocker(box.LootBoxType()))
		return false;
	const IDistrictVolume* volume = _volumes.FindByPosition(box.Object().Position());
	// A lockable box counts as locked unless it lies in a volume whose district is known and
	// unlocked.
	return !volume || volume->DistrictId().IsMissing() || !_districts.GetDistrict(volume->DistrictId()).IsUnlocked();
}

void LootBoxService::RemoveLootBox(const BaseLootBoxObject& box)
{
	// The cast only serves to build a reference for the comparison. If the box wasn't listed,
	// nothing is published.
	if (std::erase(_availableLootBoxes, Ref<BaseLootBoxObject>(const_cast<BaseLootBoxObject&>(box))))
		TellFirst();
}

void LootBoxService::RemoveAllLootBoxes()
{
	_availableLootBoxes.clear();
	TellFirst();
}

void LootBoxService::TellFirst()
{
	std::erase_if(_availableLootBoxes, [](const auto& box) { return !box; });
	_firstAvailableLootBox.Set(_availableLootBoxes.empty() ? nullptr : _availableLootBoxes.front());
}

// --- Opened

BaseLootBoxObject* LootBoxService::FindToOpen(LootBoxType type, const Ref<BaseLootBoxObject>& asked) const
{
	// A box of this type within reach goes before the one asked for, which is used only while it
	// runs and is uncollected.
	for (const Ref<BaseLootBoxObject>& box : _availableLootBoxes)
		if (box && box->LootBoxType() == type)
			return box.Get();
	return asked && asked->IsRunning() && !asked->IsCollected() ? asked.Get() : nullptr;
}

void LootBoxService::OpenLootBox(
	LootBoxType type, const Ref<BaseLootBoxObject>& asked, const std::shared_ptr<const IContent>& reward)
{
	_contents.TryApplyContent(reward); // first: below an ad each change is on the disk at once
	// The reward has been applied by now, even if no box is found. It must not be null, since Open
	// gets it dereferenced.
	if (BaseLootBoxObject* box = FindToOpen(type, asked))
	{
		const IUnit* player = _players.Player();
		box->Open(player ? player->Body().Position() : box->Object().Position(), *reward);
		RemoveLootBox(*box);
	}
	_claims.ClaimContent({reward}, {}, {&RecordOf<ResourceContent>::Info}); // cash has no window: it is seen to fly
}

} // namespace rooftop
