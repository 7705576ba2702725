#pragma once

#include "metagame/contents/Contents.h"

namespace rooftop {

struct IUniqueContent;

// The one way in which the player is given anything. It applies contents to the player's game as `IContentModel` does,
// and saves the game.
class IContentService
{
public:
	virtual ~IContentService() = default;

	virtual Contents ApplyContent(const Contents& contents) = 0;
	virtual std::shared_ptr<const IContent> TryApplyContent(const std::shared_ptr<const IContent>& content) = 0;
	virtual bool HasUniqueContent(const IUniqueContent& uniqueContent) const = 0;
};

} // namespace rooftop
