#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/progress/IGoalConfig.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/skins/CharacterSkinNotificationSetConfig.h"
#include "metagame/config/skins/CharacterSkinSetConfig.h"
#include "metagame/config/skins/CharacterSkinUnlockerSetConfig.h"
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/info/INotificationViewInfo.h"

namespace rooftop {

namespace {

void CheckUnlocker(const ICharacterSkinUnlockerConfig& unlocker, ConfigCheck& check)
{
	check.Require(!unlocker.CharacterSkinId.IsMissingOrEmpty(), unlocker, "The unlocker has no skin.");
	auto isShown = [&](const auto& id) { check.Require(!id.IsMissingOrEmpty(), id, "The skins window shows nothing here."); };
	if (auto* byGoal = dynamic_cast<const CharacterSkinGoalUnlockerConfig*>(&unlocker))
	{
		check.Part(byGoal->Goal);
		check.Advise([&] {
			isShown(byGoal->GoalIconId);
			isShown(byGoal->GoalLocalizedDescriptionKey);
		});
	}
	else if (auto* byReward = dynamic_cast<const CharacterSkinProgressionRewardUnlockerConfig*>(&unlocker))
		check.Advise([&] {
			isShown(byReward->NameIconId);
			isShown(byReward->LocalizedNameKey);
			isShown(byReward->LocalizedDescriptionKey);
		});
}

} // namespace

void CheckSkins(const GameConfig& config, ConfigCheck& check)
{
	check.Unique(config.CharactersSkinSet, &CharacterSkinSetConfig::CharacterId);
	for (const CharacterSkinSetConfig& set : Records(config.CharactersSkinSet))
	{
		check.NotEmpty(set.CharacterSkinConfigs);
		check.Define(set.CharacterSkinConfigs, &CharacterSkinConfig::Id);
		for (const CharacterSkinConfig& skin : Records(set.CharacterSkinConfigs))
		{
			check.Part(skin.Price);
			check.Require(!skin.SkinAssetId.IsMissingOrEmpty(), skin.SkinAssetId, "Whoever wears this skin wouldn't be seen.");
		}
	}

	check.Part(config.CharacterSkinUnlockerSet, [&](const CharacterSkinUnlockerSetConfig& set) {
		check.Advise([&] { check.Unique(set.Items, &ICharacterSkinUnlockerConfig::CharacterSkinId); });
		for (const ICharacterSkinUnlockerConfig& unlocker : Records(set.Items))
			CheckUnlocker(unlocker, check);
	});

	check.Part(config.CharacterSkinNotificationSet, [&](const CharacterSkinNotificationSetConfig& set) {
		for (const auto* list : {&set.ProgressNotificationConfig, &set.CompleteAndNotCollectNotificationConfig,
			&set.CompleteNotificationConfig})
		{
			check.Advise([&] { check.Unique(*list, &CharacterSkinNotificationConfig::SkinId); });
			for (const CharacterSkinNotificationConfig& notification : Records(*list))
				check.Part(notification.NotificationConfig);
		}
	});
}

} // namespace rooftop
