#pragma once

#include <memory>

namespace rooftop {

struct ContentItem;
struct ContentItemViewModel;
struct IContent;
enum class Rarity;

// Shows a reward as an item: its picture, how much there is of it, and how rare it is. It looks the same on every window.
class IContentItemViewModelFactory
{
public:
	virtual ~IContentItemViewModelFactory() = default;

	virtual std::shared_ptr<ContentItemViewModel> CreateItemViewModel(const ContentItem& contentItem) const = 0;
	virtual std::shared_ptr<ContentItemViewModel> CreateItemViewModel(const IContent& content) const = 0; // of common rarity

	// Fills an item model that is used again. Without a content it keeps its picture.
	virtual void FillItemViewModel(ContentItemViewModel& itemViewModel, const IContent* content, Rarity rarity) const = 0;
};

} // namespace rooftop
