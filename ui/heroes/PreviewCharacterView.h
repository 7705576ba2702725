#pragma once

#include "base/maths/Color.h"
#include "base/maths/Vector3.h"
#include "engine/localisation/LocalizedString.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/core/View.h"
#include "ui/heroes/PreviewCharacterViewModel.h"

namespace rooftop {

class Film;
class HeroTurner;
class Image;
class Label;
class LocalizedLabel;
class ProcessingButtonView;

// The hero whom the player looks at. If the player lacks him, films of him play and a panel says how to get him.
class PreviewCharacterView : public View<PreviewCharacterView, PreviewCharacterViewModel>
{
public:
	Ref<LocalizedLabel> NameObtainLabel;            // of a hero whom the player has, and of one whom he can get
	Ref<LocalizedLabel> NameAvailableLabel;
	Ref<LocalizedLabel> DescriptionObtainLabel;
	Ref<LocalizedLabel> DescriptionAvailableLabel;
	Ref<LocalizedLabel> StateAvailableLabel;        // how to get him
	Ref<rooftop::HeroTurner> HeroTurner;
	Ref<Film> VideoPlayer;

	// What each panel consists of.
	List<Ref<SceneObject>> ObtainObjects = Empty;
	List<Ref<SceneObject>> ForPercentObjects = Empty;
	List<Ref<SceneObject>> InProgressObjects = Empty;
	List<Ref<SceneObject>> BattlePassObjects = Empty;
	List<Ref<SceneObject>> FindInWorldObjects = Empty;
	List<Ref<SceneObject>> CompleteEventObjects = Empty;

	// The panel for a hero who comes by collecting his parts.
	LocalizedString ForPercentStateString;
	Ref<Label> UnlockBoost;
	Ref<Button> BoostButton;
	Ref<ProcessingButtonView> BoostProcessingButton;
	Ref<SceneObject> AdsNotCollected;
	Ref<SceneObject> AdsCollected;
	Ref<Label> AdsTimer;
	Ref<Label> PercentText;
	Vector3 PercentScale = Vector3::One;
	float ScaleDuration = 0;
	float DisappearDuration = 0;

	// The panel for a hero who comes at a level of a district.
	LocalizedString InProgressStateString;          // takes the level
	Ref<Image> ButtonImage;
	SpriteAssetId AvailableButtonSprite;
	SpriteAssetId UnavailableButtonSprite;
	Color AvailableColor;
	Color UnavailableColor;
	Ref<Image> ButtonLabelBackground;
	Ref<Label> ProgressionCounter;
	Ref<Button> ProgressionButton;

	// The panel for a hero who comes at a level of the battle pass.
	Ref<Button> BattlePassButton;                   // offers the premium pass
	Ref<SceneObject> BuyButtonInfoWrapper;
	Ref<SceneObject> BuyButtonProcessingWrapper;
	Ref<Label> BattlePassPriceText;
	Ref<Label> BattlePassFullPriceText;
	Ref<SceneObject> BattlePassDiscountWrapper;
	Ref<Label> BattlePassDiscountText;
	Ref<Button> BattlePassFreeButton;
	Ref<LocalizedLabel> BattlePassFreeText;
	Ref<Button> BattlePassPremiumButton;
	Ref<LocalizedLabel> BattlePassPremiumText;
	LocalizedString BattlePassButtonLevelString;    // takes the level

	// The panel for a hero who is found in the city or in an event.
	LocalizedString FindInWorldStateString;
	Ref<Button> FindInWorldButton;
	LocalizedString CompleteEventStateString;
	Ref<Button> CompleteEventButton;

	void SetName(const LocalizationId& name);
	void SetDescription(const LocalizationId& description);
	void SetType(CharacterSelectButtonType type);
	void SetProgressionCounter(int level, int requiredLevel);
	void SetBoostText(int current, int required, float boost);
	void SetHeroOpenSpeedUpButtonType(HeroOpenSpeedUpButtonType type);
	void SetBattlePassHasDiscount(bool hasDiscount);
	void SetBattlePassButtonText(int level);
	void SetBattlePassLevelButtonType(PreviewCharacterBattlePassType type);
	void SetIsPurchaseProcessing(bool isProcessing);

	// If another hero is shown before it has counted to its end, it stops and doesn't call back.
	void PlayPercentChangeAnimation(int next, const CompleteAction& onComplete);

	DESCRIBED(PreviewCharacterView)

protected:
	void OnBind() override;

private:
	void ShowWayToGetHim(const List<Ref<SceneObject>>& panel, const LocalizedString* state);
	Flow<> CountPercent(int next, CompleteAction onComplete);
	void ShowPercent(int percent);
	void EndPercent(int next, const CompleteAction& onComplete);

	int _currentPercentValue = 0;
	CoroutineContainer _counting;
};

} // namespace rooftop
