/*
 * Declares access to content packs by their id. Each method starts from GetContentPackConfig, so
 * an id that is empty or unknown is dealt with in one place. The random service is passed to each
 * draw and not kept, while the provider must outlive the object.
 */
#pragma once

#include "metagame/config/rewards/IContentPackConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct ContentPackConfig;

class ContentPackConfiguration final : public IContentPackConfiguration
{
public:
	explicit ContentPackConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool ShouldDropAll(ContentPackId packId) const override;
	int GetDropCount(ContentPackId packId, IRandomService& random) const override;
	Rarity GetDropRarity(ContentPackId packId, IRandomService& random) const override;
	std::vector<std::pair<const ContentDropData*, Rarity>> GetContentDrop(ContentPackId packId) const override;
	const List<Owned<ContentDropData>>& GetContentDrop(ContentPackId packId, Rarity rarity) const override;

private:
	const ContentPackConfig& GetContentPackConfig(ContentPackId packId) const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
