/*
 * Runs the content model on the stored game and saves afterwards. A Game is made over the
 * storage's state for each call.
 */
#include "metagame/rules/rewards/ContentService.h"

#include "metagame/rules/game/Game.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/IContentModel.h"

namespace rooftop {

Contents ContentService::ApplyContent(const Contents& contents)
{
	Game game(_storage.Get());
	// The whole list is applied before the one save below, which isn't reached if a content
	// throws.
	Contents applied = _contents.ApplyContent(game, contents);
	_storage.Save();
	return applied;
}

std::shared_ptr<const IContent> ContentService::TryApplyContent(const std::shared_ptr<const IContent>& content)
{
	Game game(_storage.Get());
	std::shared_ptr<const IContent> applied = _contents.TryApplyContent(game, content);
	// Saves even when the result is null.
	_storage.Save();
	return applied;
}

bool ContentService::HasUniqueContent(const IUniqueContent& uniqueContent) const
{
	Game game(_storage.Get());
	return _contents.HasUniqueContent(game, uniqueContent);
}

} // namespace rooftop
