/*
 * Answers the lookups of skin notifications from the game configuration. It keeps no data of its
 * own, just the way to the provider.
 */
#pragma once

#include "metagame/config/skins/ICharacterSkinNotificationConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class CharacterSkinNotificationConfiguration final : public ICharacterSkinNotificationConfiguration
{
public:
	explicit CharacterSkinNotificationConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	const INotificationViewInfo* FindProgressNotificationViewInfo(CharacterSkinId skinId) const override;
	const INotificationViewInfo* FindCompleteAndNotCollectNotificationViewInfo(
		CharacterSkinId skinId) const override;
	const INotificationViewInfo* FindCompleteNotificationViewInfo(CharacterSkinId skinId) const override;

private:
	// Not owned: the provider must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
