/*
 * Reports suitcases, loot boxes and the hero sense as product events. The calls are independent of
 * each other, and the arguments become the event's values without being checked here.
 */
#include "base/ids/DistrictId.h"
#include "game/analytics/IAnalytics.h"

namespace rooftop {

void IAnalytics::SuitcaseDropped(std::string_view levelType, std::string_view levelScheme)
{
	SendProductEvent("SuitcaseDroped", {{"LevelType", levelType}, {"LevelScheme", levelScheme}});
}

// A null damageDealt leaves the DamageDealt key out altogether, so an event without it differs
// from one with an empty list.
void IAnalytics::SuitcaseVanished(std::string_view levelType, std::string_view levelScheme, std::string_view reason,
	const std::vector<int>* damageDealt)
{
	EventData data{{"LevelType", levelType}, {"LevelScheme", levelScheme}, {"Reason", reason}};
	if (damageDealt)
		data.Add("DamageDealt", *damageDealt);
	SendProductEvent("SuitcaseVanished", std::move(data));
}

void IAnalytics::HeroBoxDropped() { SendProductEvent("HeroBoxDropped"); }

void IAnalytics::LocationLootBoxOpened(std::string_view eventName, int lootBoxId, const DistrictId& district)
{
	SendProductEvent(eventName, {{"lootBoxId", lootBoxId}, {"District", district}});
}

// The caller chooses the event name, so one method serves several actions; the id is text here but
// a number in LocationLootBoxOpened.
void IAnalytics::LocationLootBoxAction(std::string_view eventName, std::string_view lootBoxId,
	const DistrictId& district)
{
	SendProductEvent(eventName, {{"LootBoxId", lootBoxId}, {"District", district}});
}

void IAnalytics::HeroSenseUsed(bool isPassiveSenseActive)
{
	SendProductEvent("HeroSenseUsed", {{"IsPassiveSenseActive", isPassiveSenseActive}});
}

} // namespace rooftop
