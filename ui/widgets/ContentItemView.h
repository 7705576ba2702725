#pragma once

#include "engine/animation/ClipListener.h"
#include "engine/canvas/Image.h"
#include "ui/core/View.h"
#include "ui/widgets/ContentItemViewModel.h"

namespace rooftop {

class Label;

struct RaritySprite
{
	rooftop::Rarity Rarity = Rarity::None;
	SpriteAssetId Sprite;

	DESCRIBED(RaritySprite)
};

// Has two sides, so that a reward can be turned over.
class ContentItemView : public View<ContentItemView, ContentItemViewModel>, public ClipListener
{
public:
	Ref<SceneObject> RewardFront; // the revealed side
	Ref<SceneObject> RewardBack;
	Ref<Image> Icon;
	Ref<Label> AmountLabel;
	Ref<Image> RarityFrontBackground;
	Ref<Image> RarityBackBackground;
	List<RaritySprite> FrontSprites = Empty; // the first of a rarity counts
	List<RaritySprite> BackSprites = Empty;

	// Clips call it with the argument "true" or "false".
	void Reveal(bool isRevealed);
	CALLED_BY_CONTENT(Reveal)

	void SetRarity(Rarity rarity);
	void SetAmount(int amount);
	void SetShowAmountLabel(bool isShown);

	DESCRIBED(ContentItemView)

protected:
	void OnBind() override;
};

} // namespace rooftop
