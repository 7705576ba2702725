/*
 * Answers questions about player tags from a map that TagsOf puts together anew for each call,
 * while SetTagActive writes to the saved tags and saves. As all readers go through TagsOf, they
 * agree on which tags exist.
 */
#include "metagame/rules/player/PlayerTagsService.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"
#include "metagame/state/InAppPurchaseStatsState.h"
#include "metagame/state/PlayerState.h"

namespace rooftop {

namespace {

const std::string HasNoAds = "HasNoAds";
const std::string IsPayer = "IsPayer";

// The saved tags with those that are told from the game itself.
Map<std::string, bool> TagsOf(const GameState& state)
{
	// A copy, so the two computed tags never get into the save. They are written over it
	// afterwards and win over a saved tag of the same name.
	Map<std::string, bool> tags = state.Player->Tags;
	tags[HasNoAds] = state.IsNoAdsPurchased;
	tags[IsPayer] = state.InAppPurchaseStats->Count > 0;
	return tags;
}

} // namespace

std::vector<std::string> PlayerTagsService::GetAllActiveTags() const
{
	std::vector<std::string> active;
	for (const auto& [tag, isActive] : TagsOf(_storage.Get()))
		if (isActive)
			active.push_back(tag);
	return active;
}

bool PlayerTagsService::IsTagActive(const std::string& key) const
{
	const Map<std::string, bool> tags = TagsOf(_storage.Get());
	// A tag that is present but off gives false; only an unknown one throws. Ask IsTagExist first
	// where the name is uncertain.
	if (const bool* isActive = tags.Find(key))
		return *isActive;
	throw KeyNotFoundException(Format("The player has no tag {0}", key));
}

bool PlayerTagsService::IsTagExist(const std::string& key) const
{
	return TagsOf(_storage.Get()).Contains(key);
}

void PlayerTagsService::SetTagActive(const std::string& key, bool value)
{
	_storage.Get().Player->Tags[key] = value;
	_storage.Save();
}

} // namespace rooftop
