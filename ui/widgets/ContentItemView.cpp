/*
 * Shows one reward item with a front and a back, of which Reveal activates one and hides the
 * other. Both backgrounds are set for a rarity at once, so turning the item over needs no further
 * update. On binding, the view gives its own object to the view model.
 */
#include "ui/widgets/ContentItemView.h"

#include "engine/animation/AnimationClip.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(RaritySprite, Rarity, Sprite)
DESCRIBE_DERIVED(ContentItemView, ViewBase, RewardFront, RewardBack, Icon, AmountLabel, RarityFrontBackground,
	RarityBackBackground, FrontSprites, BackSprites)

namespace {

SpriteAssetId SpriteOf(Rarity rarity, const List<RaritySprite>& sprites)
{
	// A rarity without an entry gets a default sprite id.
	auto found = std::ranges::find(sprites, rarity, &RaritySprite::Rarity);
	return found == sprites.end() ? SpriteAssetId() : found->Sprite;
}

} // namespace

void ContentItemView::Reveal(bool isRevealed)
{
	RewardFront->SetActive(isRevealed);
	RewardBack->SetActive(!isRevealed);
}

void ContentItemView::SetRarity(Rarity rarity)
{
	RarityBackBackground->Sprite = SpriteOf(rarity, BackSprites);
	RarityFrontBackground->Sprite = SpriteOf(rarity, FrontSprites);
}

void ContentItemView::SetAmount(int amount) { AmountLabel->SetNumber(amount); }

void ContentItemView::SetShowAmountLabel(bool isShown) { AmountLabel->Object().SetActive(isShown); }

void ContentItemView::OnBind() { ViewModel()->ViewTransform.Set(Object()); }

} // namespace rooftop
