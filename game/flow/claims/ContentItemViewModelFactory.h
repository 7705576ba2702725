/*
 * Declares the factory for item view models, which holds only references to its settings and the
 * asset database and changes no member of its own, so one instance can serve many callers.
 */
#pragma once

#include "game/flow/IContentItemViewModelFactory.h"

namespace rooftop {

class IAssetDatabase;
class ICashIconConfiguration;
class ICharacterSkinConfiguration;
struct IResource;
struct ResourcesViewSettings;

class ContentItemViewModelFactory final : public IContentItemViewModelFactory
{
public:
	ContentItemViewModelFactory(const ResourcesViewSettings& icons, const IAssetDatabase& assets,
		const ICharacterSkinConfiguration& skins, const ICashIconConfiguration& cashIcons)
		: _icons(icons), _assets(assets), _skins(skins), _cashIcons(cashIcons) {}

	// Takes the rarity from the item.
	std::shared_ptr<ContentItemViewModel> CreateItemViewModel(const ContentItem& contentItem) const override;
	std::shared_ptr<ContentItemViewModel> CreateItemViewModel(const IContent& content) const override;
	// `content` may be null here; then only the rarity is set.
	void FillItemViewModel(ContentItemViewModel& itemViewModel, const IContent* content, Rarity rarity) const override;

private:
	// Needs the content beside its resource, because the general icon is looked up by content and
	// the amount is in the resource.
	void ShowResource(ContentItemViewModel& item, const IContent& content, const IResource& resource) const;

	const ResourcesViewSettings& _icons;
	const IAssetDatabase& _assets;
	const ICharacterSkinConfiguration& _skins;
	const ICashIconConfiguration& _cashIcons;
};

} // namespace rooftop
