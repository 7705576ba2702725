/*
 * Declares the layer between callers who just have contents and the model that needs a Game. It
 * holds the storage and the model by reference, and both must outlive it.
 */
#pragma once

#include "metagame/rules/rewards/IContentService.h"

namespace rooftop {

class IContentModel;
class IGameStateStorage;

class ContentService final : public IContentService
{
public:
	ContentService(IGameStateStorage& storage, IContentModel& contents)
		: _storage(storage), _contents(contents) {}

	Contents ApplyContent(const Contents& contents) override;
	std::shared_ptr<const IContent> TryApplyContent(const std::shared_ptr<const IContent>& content) override;
	bool HasUniqueContent(const IUniqueContent& uniqueContent) const override;

private:
	IGameStateStorage& _storage;
	IContentModel& _contents;
};

} // namespace rooftop
