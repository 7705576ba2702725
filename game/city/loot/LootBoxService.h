/*
 * Declares the service that keeps the loot boxes that can be opened now, sorted by value, and
 * shows the first of them as a property. Boxes come in through AddLootBox and go out through
 * RemoveLootBox, which thrown boxes call when they are switched off. The reward is passed into
 * OpenLootBox by the caller, who can ask GetLootBoxReward for it beforehand.
 */
#pragma once

#include "game/city/ILootBoxService.h"

#include <vector>

namespace rooftop {

class IContentClaimController;
class IContentService;
class IDistrictProvider;
class IDistrictVolumesStorage;
class ILootBoxConfiguration;
class IPlayerProvider;
class ISceneService;

class LootBoxService final : public ILootBoxService
{
public:
	LootBoxService(const ILootBoxConfiguration& configuration, const ISceneService& scenes, const IPlayerProvider& players,
		const IDistrictVolumesStorage& volumes, const IDistrictProvider& districts, IContentService& contents,
		IContentClaimController& claims)
		: _configuration(configuration), _scenes(scenes), _players(players), _volumes(volumes), _districts(districts),
		  _contents(contents), _claims(claims) {}

	const Property<Ref<BaseLootBoxObject>>& FirstAvailableLootBox() const override { return _firstAvailableLootBox; }
	std::shared_ptr<const IContent> GetLootBoxReward(LootBoxType type) const override;
	void OpenLootBox(LootBoxType type, const Ref<BaseLootBoxObject>& asked,
		const std::shared_ptr<const IContent>& reward) override;
	void AddLootBox(BaseLootBoxObject& box) override;
	// ThrownLootBox calls this each time it is switched off, whether it was opened or not.
	void RemoveLootBox(const BaseLootBoxObject& box) override;
	void RemoveAllLootBoxes() override;

private:
	bool IsLocked(const BaseLootBoxObject& box) const;
	BaseLootBoxObject* FindToOpen(LootBoxType type, const Ref<BaseLootBoxObject>& asked) const;
	void TellFirst();

	// This and the next six are references that the service doesn't own, so they must outlive it.
	const ILootBoxConfiguration& _configuration;
	const ISceneService& _scenes;
	const IPlayerProvider& _players;
	const IDistrictVolumesStorage& _volumes;
	const IDistrictProvider& _districts;
	IContentService& _contents;
	IContentClaimController& _claims;
	std::vector<Ref<BaseLootBoxObject>> _availableLootBoxes; // the most valuable first
	Property<Ref<BaseLootBoxObject>> _firstAvailableLootBox;
};

} // namespace rooftop
