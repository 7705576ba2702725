#pragma once

#include "metagame/contents/Contents.h"

namespace rooftop {

struct IUniqueContent;

// The one way in which the player is given anything: what `IContentModel` does, to the player's game, and
// saved.
class IContentService
{
public:
	virtual ~IContentService() = default;

	virtual Contents ApplyContent(const Contents& contents) = 0;
	virtual std::shared_ptr<const IContent> TryApplyContent(const std::shared_ptr<const IContent>& content) = 0;
	virtual bool HasUniqueContent(const IUniqueContent& uniqueContent) const = 0;
};

} // namespace rooftop
