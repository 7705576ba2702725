/*
 * Shows claimed content, each kind in a window of its own. A claimer casts the content, ends at
 * once if it isn't its kind, and otherwise fills a view model or sends a notification and waits
 * until the player is done. They differ in when they call `onClaimed`: after both screens for a
 * skin, after the popup for a hero, between the two screens for a skill, and not at all for cash.
 */
#include "game/flow/claims/ContentClaimers.h"

#include "game/core/IAssetDatabase.h"
#include "game/flow/IContentItemViewModelFactory.h"
#include "game/interactions/ICharacterSkinNotificationService.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IScreenProvider.h"
#include "ui/navigation/ShowUntilHidden.h"
#include "ui/navigation/Visit.h"
#include "ui/rewards/CharacterObtainedScreenConfig.h"
#include "ui/rewards/CharacterObtainedScreenViewModel.h"
#include "ui/rewards/ClaimCashScreenViewModel.h"
#include "ui/rewards/UnlockSkillScreenViewModel.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"
#include "ui/widgets/ContentItemViewModel.h"

namespace rooftop {

namespace {

// Calling an empty std::function throws, so it is tested first.
void TellClaimed(const std::function<void()>& onClaimed)
{
	if (onClaimed)
		onClaimed();
}

} // namespace

Flow<> CashClaimer::HandleClaim(std::shared_ptr<const IContent> content, std::function<void()>)
{
	// A cast of a null pointer gives null, so null content ends here too.
	const auto* resource = dynamic_cast<const ResourceContent*>(content.get());
	// Other resources than cash show nothing here.
	if (!resource || !dynamic_cast<const Cash*>(resource->Resource.Get()))
		co_return;
	const auto item = _items.CreateItemViewModel(*content);
	const auto screen = _screens.Get<ClaimCashScreenViewModel>();
	screen->CashIcon.Set(item->IconSprite.Value());
	screen->CashAmount.Set(item->Amount.Value());
	co_await ShowUntilHidden(_navigator, screen);
}

Flow<> CharacterSkinContentClaimer::HandleClaim(std::shared_ptr<const IContent> content, std::function<void()> onClaimed)
{
	const auto* skin = dynamic_cast<const CharacterSkinContent*>(content.get());
	if (!skin)
		co_return;
	// Both visits exist before the notification goes out, so that neither begins to watch too
	// late.
	Visit unlocked(*_screens.GetModel<UnlockSkinScreenViewModel>());
	Visit heroes(*_screens.GetModel<SkillsScreenViewModel>());
	_skins.ShowSkinNotification(skin->CharacterSkinId);
	co_await unlocked.End();
	co_await heroes.End();
	TellClaimed(onClaimed);
}

Flow<> CharacterContentClaimer::HandleClaim(std::shared_ptr<const IContent> content, std::function<void()> onClaimed)
{
	const auto* hero = dynamic_cast<const CharacterContent*>(content.get());
	// A hero whose screen is turned off in the configuration ends here as well, without a call of
	// `onClaimed`.
	if (!hero || !_config.NeedToShowScreen(hero->CharacterId))
		co_return;
	const auto popup = _popups.Get<CharacterObtainedScreenViewModel>(true);
	// The popup must know its hero before it is shown.
	popup->CharacterId = hero->CharacterId;
	co_await ShowUntilHidden(popup);
	TellClaimed(onClaimed);
}

Flow<> SkillContentClaimer::HandleClaim(std::shared_ptr<const IContent> content, std::function<void()> onClaimed)
{
	const auto* unlocked = dynamic_cast<const SkillContent*>(content.get());
	if (!unlocked)
		co_return;
	const std::shared_ptr<const Skill> skill = _skills.Get(unlocked->SkillId);
	const VideoClipAssetId film = skill->VideoClipId();
	const auto screen = _screens.Get<UnlockSkillScreenViewModel>();
	screen->SkillId.Set(skill->Id());
	screen->SkillIcon.Set(_items.CreateItemViewModel(*content)->IconSprite.Value());
	screen->SkillName.Set(skill->LocalizedNameKey());
	// Null is set when there is no film, so that no clip set earlier stays in the view model.
	screen->SkillClip.Set(film.IsMissingOrEmpty() ? nullptr : _assets.GetVideoClip(film));
	// The visit begins before the skill's screen is shown, because the player can go on to the
	// hero from there.
	Visit heroes(*_screens.GetModel<SkillsScreenViewModel>());
	co_await ShowUntilHidden(_navigator, screen);
	// Whoever waits for the callback can go on now, while this flow lasts until the hero's screen
	// is left.
	TellClaimed(onClaimed);
	co_await heroes.End();
}

} // namespace rooftop
