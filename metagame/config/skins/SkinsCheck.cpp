/*
 * Checks the skin parts of the configuration: the skin sets, the unlockers and the notifications.
 * CheckSkins goes through all three and hands each unlocker to CheckUnlocker, which picks the
 * checks by the unlocker's type. Where an unlocker refers to an offer, a calendar or the event
 * missions, the records there are walked in search of the skin. Findings go to the shared
 * ConfigCheck, either as requirements or as advice.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfig.h"
#include "metagame/config/missions/EventMissionSetConfig.h"
#include "metagame/config/progress/IGoalConfig.h"
#include "metagame/config/rewards/ContentPackConfig.h"
#include "metagame/config/shop/OfferConfig.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/skins/CharacterSkinNotificationSetConfig.h"
#include "metagame/config/skins/CharacterSkinSetConfig.h"
#include "metagame/config/skins/CharacterSkinUnlockerSetConfig.h"
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/info/INotificationViewInfo.h"

namespace rooftop {

namespace {

// Finds a skin id anywhere in a described record, however deep the walk takes it. The search needs
// no knowledge of the record's fields, so it works alike for content packs, calendars and
// missions.
class SkinSearch final : public Visitor
{
public:
	explicit SkinSearch(const CharacterSkinId& skin) : _skin(skin) {}

	bool Visit(const Description& type, const void* value) override
	{
		// The address of the description tells the type. It must be compared first, because the
		// cast is valid only for a skin id. The |= keeps an earlier match when later values
		// differ.
		_isFound |= &type == DescriptionOf<CharacterSkinId>() && *static_cast<const CharacterSkinId*>(value) == _skin;
		// Turns false once the skin is found, as there is nothing left to look for.
		return !_isFound;
	}

	bool IsFound() const { return _isFound; }

private:
	// A reference, so the id must outlive the search. In Gives both last for the one call.
	const CharacterSkinId& _skin;
	bool _isFound = false;
};

// Whether this part of the configuration has the skin among its rewards.
template<class T>
bool Gives(const T& part, const CharacterSkinId& skin)
{
	SkinSearch search(skin);
	Walk(*DescriptionOf<T>(), &part, search);
	return search.IsFound();
}

// The kinds are final, so at most one branch below fits. An event-mission unlocker names no
// mission, so the whole event mission set is searched for its skin, if there is a set.
void CheckUnlocker(const ICharacterSkinUnlockerConfig& unlocker, const GameConfig& config, ConfigCheck& check)
{
	check.Require(!unlocker.CharacterSkinId.IsMissingOrEmpty(), unlocker, "The unlocker has no skin.");
	// The part is what gets searched; the place is what the finding refers to, which is the
	// unlocker or its own id, not the part.
	auto isGiven = [&](const auto& part, const auto& place) {
		check.Advise(Gives(part, unlocker.CharacterSkinId), place, Format("{0} isn't given here.", unlocker.CharacterSkinId));
	};
	// The id is taken by reference because the field itself is also the place of the finding.
	auto isShown = [&](const auto& id) { check.Advise(!id.IsMissingOrEmpty(), id, "The skins window shows nothing here."); };
	if (auto* byGoal = dynamic_cast<const CharacterSkinGoalUnlockerConfig*>(&unlocker))
	{
		check.Part(byGoal->Goal);
		isShown(byGoal->GoalIconId);
		isShown(byGoal->GoalLocalizedDescriptionKey);
	}
	else if (auto* byReward = dynamic_cast<const CharacterSkinProgressionRewardUnlockerConfig*>(&unlocker))
	{
		isShown(byReward->NameIconId);
		isShown(byReward->LocalizedNameKey);
		isShown(byReward->LocalizedDescriptionKey);
	}
	else if (auto* inShop = dynamic_cast<const CharacterSkinShopUnlockerConfig*>(&unlocker))
	{
		// Goes from the offer id to the offer and from there to its content pack. If either isn't
		// found, nothing is said here: the advice is only about a pack that exists and lacks the
		// skin.
		const auto* offer = FindFirst(config.OfferSet, &OfferConfig::Id, inShop->OfferId);
		if (const auto* pack = offer ? FindFirst(config.ContentPackSet, &ContentPackConfig::Id, offer->ContentPackId) : nullptr)
			isGiven(*pack, inShop->OfferId);
	}
	else if (auto* byDay = dynamic_cast<const CharacterSkinDailyRewardUnlockerConfig*>(&unlocker))
	{
		// An unknown calendar is passed over in the same way as an unknown offer.
		if (const auto* calendar = FindFirst(
				config.DailyRewardSequenceSet, &DailyRewardSequenceConfig::DailyRewardSequenceId, byDay->DailyRewardSequenceId))
			isGiven(*calendar, byDay->DailyRewardSequenceId);
	}
	else if (dynamic_cast<const CharacterSkinEventMissionUnlockerConfig*>(&unlocker) && config.EventMissionSet)
		isGiven(*config.EventMissionSet, unlocker);
}

} // namespace

void CheckSkins(const GameConfig& config, ConfigCheck& check)
{
	// SkinIndex throws on a second set for the same hero, so this is more than advice.
	check.Unique(config.CharactersSkinSet, &CharacterSkinSetConfig::CharacterId);
	for (const CharacterSkinSetConfig& set : Records(config.CharactersSkinSet))
	{
		check.NotEmpty(set.CharacterSkinConfigs);
		// Runs once for each set, yet SkinIndex needs ids that are unique over all sets. That is
		// why another definition of the same skin is refused.
		check.Define(set.CharacterSkinConfigs, &CharacterSkinConfig::Id, ConfigCheck::Another::Refused);
		for (const CharacterSkinConfig& skin : Records(set.CharacterSkinConfigs))
		{
			check.Part(skin.Price);
			check.Require(!skin.SkinAssetId.IsMissingOrEmpty(), skin.SkinAssetId, "Whoever wears this skin wouldn't be seen.");
		}
	}

	check.Part(config.CharacterSkinUnlockerSet, [&](const CharacterSkinUnlockerSetConfig& set) {
		// Only advice, because the lookup by skin takes the first entry and so still works with a
		// repeated one.
		check.Advise([&] { check.Unique(set.Items, &ICharacterSkinUnlockerConfig::CharacterSkinId); });
		for (const ICharacterSkinUnlockerConfig& unlocker : Records(set.Items))
			CheckUnlocker(unlocker, config, check);
	});

	check.Part(config.CharacterSkinNotificationSet, [&](const CharacterSkinNotificationSetConfig& set) {
		// Each list is checked by itself: a skin may be in all three, but should be in any one of
		// them only once.
		for (const auto* list : {&set.ProgressNotificationConfig, &set.CompleteAndNotCollectNotificationConfig,
			&set.CompleteNotificationConfig})
		{
			// Advice again, since the notification lookup also takes the first entry.
			check.Advise([&] { check.Unique(*list, &CharacterSkinNotificationConfig::SkinId); });
			for (const CharacterSkinNotificationConfig& notification : Records(*list))
				check.Part(notification.NotificationConfig);
		}
	});
}

} // namespace rooftop
