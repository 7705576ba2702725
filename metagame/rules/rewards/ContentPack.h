#pragma once

#include "base/ids/ContentPackId.h"
#include "metagame/contents/ContentItem.h"

#include <vector>

namespace rooftop {

class IContentPackConfiguration;
class IRandomService;

// Draws a reward. Within one drop nothing comes twice, and neither do two amounts of one resource.
class ContentPack
{
public:
	ContentPack(ContentPackId id, const IContentPackConfiguration& configuration, IRandomService& random);

	ContentPackId Id() const { return _id; }
	std::vector<ContentItem> DropContent() const;

private:
	std::vector<ContentItem> DropAll() const;

	ContentPackId _id;
	const IContentPackConfiguration& _configuration;
	IRandomService& _random;
};

} // namespace rooftop
