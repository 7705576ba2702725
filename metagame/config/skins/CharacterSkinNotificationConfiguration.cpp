/*
 * Looks up how the notifications about a skin look. The three public methods differ only in the
 * list that they name by a pointer to member; the shared helper does the rest. It asks the
 * provider for the configuration on each call, so nothing is cached here.
 */
#include "metagame/config/skins/CharacterSkinNotificationConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/skins/CharacterSkinNotificationSetConfig.h"

namespace rooftop {

namespace {

// Null has three causes that the caller can't tell apart: no notification set, no entry for the
// skin, or an entry without a view.
const INotificationViewInfo* FindViewInfo(IGameConfigProvider& provider, CharacterSkinId skinId,
	List<Owned<CharacterSkinNotificationConfig>> CharacterSkinNotificationSetConfig::*list)
{
	const auto& set = provider.Get().CharacterSkinNotificationSet;
	if (!set)
		return nullptr;
	// If a skin is listed twice, the first entry counts, even when only the later one has a view.
	const auto* found = FindFirst((*set).*list, &CharacterSkinNotificationConfig::SkinId, skinId);
	return found ? found->NotificationConfig.Get() : nullptr;
}

} // namespace

const INotificationViewInfo* CharacterSkinNotificationConfiguration::FindProgressNotificationViewInfo(
	CharacterSkinId skinId) const
{
	return FindViewInfo(_provider, skinId,
		&CharacterSkinNotificationSetConfig::ProgressNotificationConfig);
}

const INotificationViewInfo* CharacterSkinNotificationConfiguration::FindCompleteAndNotCollectNotificationViewInfo(
	CharacterSkinId skinId) const
{
	return FindViewInfo(_provider, skinId,
		&CharacterSkinNotificationSetConfig::CompleteAndNotCollectNotificationConfig);
}

const INotificationViewInfo* CharacterSkinNotificationConfiguration::FindCompleteNotificationViewInfo(
	CharacterSkinId skinId) const
{
	return FindViewInfo(_provider, skinId,
		&CharacterSkinNotificationSetConfig::CompleteNotificationConfig);
}

} // namespace rooftop
