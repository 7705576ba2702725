/*
 * Declares access to the hero boxes in the game config; results are references to its records.
 */
#pragma once

#include "metagame/config/heroes/IHeroBoxConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class HeroBoxConfiguration final : public IHeroBoxConfiguration
{
public:
	explicit HeroBoxConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	const List<Owned<HeroBoxConfig>>& GetAllInfo() const override;
	const IHeroBoxInfo& GetInfo(CharacterId characterId) const override;

private:
	// Not owned; it has to live longer than this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
