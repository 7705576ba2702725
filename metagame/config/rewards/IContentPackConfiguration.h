#pragma once

#include "base/ids/ContentPackId.h"
#include "base/records/List.h"
#include "base/records/Owned.h"
#include "metagame/contents/Rarity.h"

#include <utility>
#include <vector>

namespace rooftop {

class IRandomService;
struct ContentDropData;

// What is configured for a content pack.
class IContentPackConfiguration
{
public:
	virtual ~IContentPackConfiguration() = default;

	virtual bool ShouldDropAll(ContentPackId packId) const = 0;

	// Each draws one random number.
	virtual int GetDropCount(ContentPackId packId, IRandomService& random) const = 0;
	virtual Rarity GetDropRarity(ContentPackId packId, IRandomService& random) const = 0;

	// All contents in authored order; those of one rarity, which there must be.
	virtual std::vector<std::pair<const ContentDropData*, Rarity>> GetContentDrop(
		ContentPackId packId) const = 0;
	virtual const List<Owned<ContentDropData>>& GetContentDrop(ContentPackId packId, Rarity rarity) const = 0;
};

} // namespace rooftop
