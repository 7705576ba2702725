#pragma once

#include "metagame/contents/Contents.h"

namespace rooftop {

class Game;
struct IUniqueContent;

// Turns contents into changes of a game.
class IContentModel
{
public:
	virtual ~IContentModel() = default;

	virtual bool HasUniqueContent(Game& game, const IUniqueContent& uniqueContent) const = 0;

	// Answers the contents that gave something, in their order. The others were owned already.
	virtual Contents ApplyContent(Game& game, const Contents& contents) = 0;

	// Answers what was given, which for a random skill is the skill; null if nothing.
	virtual std::shared_ptr<const IContent> TryApplyContent(Game& game,
		const std::shared_ptr<const IContent>& content) = 0;
};

} // namespace rooftop
