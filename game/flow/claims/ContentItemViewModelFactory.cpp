/*
 * Turns content into what an item widget shows: rarity, icon and, for resources, an amount. Both
 * CreateItemViewModel overloads make a new view model and pass it to FillItemViewModel, which can
 * also refill one that exists. That method picks the source of the icon by the concrete type of
 * the content and leaves resources to ShowResource.
 */
#include "game/flow/claims/ContentItemViewModelFactory.h"

#include "game/core/IAssetDatabase.h"
#include "metagame/config/progress/ICashIconConfiguration.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterRandomSkillContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/NoAdsContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/Cash.h"
#include "ui/widgets/ContentItemViewModel.h"
#include "ui/widgets/ResourcesViewSettings.h"

namespace rooftop {

template<class... Kinds>
static bool IsAnyOf(const IContent& content)
{
	// The first cast that succeeds ends the chain, so the kinds after it aren't tried.
	return (dynamic_cast<const Kinds*>(&content) || ...);
}

std::shared_ptr<ContentItemViewModel> ContentItemViewModelFactory::CreateItemViewModel(const ContentItem& contentItem) const
{
	auto item = std::make_shared<ContentItemViewModel>();
	FillItemViewModel(*item, contentItem.Content.Get(), contentItem.Rarity);
	return item;
}

std::shared_ptr<ContentItemViewModel> ContentItemViewModelFactory::CreateItemViewModel(const IContent& content) const
{
	auto item = std::make_shared<ContentItemViewModel>();
	// Bare content carries no rarity, so it counts as common.
	FillItemViewModel(*item, &content, Rarity::Common);
	return item;
}

void ContentItemViewModelFactory::FillItemViewModel(ContentItemViewModel& itemViewModel, const IContent* content,
	Rarity rarity) const
{
	// Rarity is set before the null check, so an item without content has one too. Its other
	// fields keep what they held, which matters when a view model is filled again.
	itemViewModel.ItemRarity.Set(rarity);
	if (!content)
		return;
	// For things that come as a single piece. It hides the label but leaves Amount as it was, so a
	// reader must go by ShowAmountLabel.
	auto showOne = [&](SpriteAssetId icon) {
		itemViewModel.ShowAmountLabel.Set(false);
		itemViewModel.IconSprite.Set(icon);
	};
	// The first match wins, so a kind derived from another one in this chain must come before it.
	// A gadget's id serves as the id of its sprite too. Content that matches nothing gets only its
	// rarity.
	if (const auto* resource = dynamic_cast<const ResourceContent*>(content))
		ShowResource(itemViewModel, *content, *resource->Resource);
	else if (const auto* skin = dynamic_cast<const CharacterSkinContent*>(content))
		showOne(_assets.GetSprite(_skins.GetRewardIconId(skin->CharacterSkinId)));
	else if (const auto* reward = dynamic_cast<const CharacterSkinProgressionRewardContent*>(content))
		showOne(_assets.GetSprite(_skins.GetRewardIconId(reward->CharacterSkinId)));
	else if (const auto* gadget = dynamic_cast<const GadgetContent*>(content))
		showOne(_assets.GetSprite(SpriteAssetId(gadget->GadgetId.View())));
	else if (IsAnyOf<CharacterContent, CharacterRandomSkillContent, SkillContent, NoAdsContent>(*content))
		showOne(_icons.GetIcon(*content));
}

void ContentItemViewModelFactory::ShowResource(ContentItemViewModel& item, const IContent& content,
	const IResource& resource) const
{
	// Read once, so the item doesn't follow later changes of the resource.
	const int amount = resource.Amount.Value();
	item.Amount.Set(amount);
	// Ad tokens hide the number, though Amount holds it.
	item.ShowAmountLabel.Set(!dynamic_cast<const AdToken*>(&resource));
	// Cash gets its icon by amount. A float holds whole numbers exactly up to 16777216, so
	// 16777217 is looked up as 16777216; the label isn't affected, as it has the int.
	item.IconSprite.Set(dynamic_cast<const Cash*>(&resource)
		? _assets.GetSprite(_cashIcons.GetCashIcon(static_cast<float>(amount))) : _icons.GetIcon(content));
}

} // namespace rooftop
