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

void CheckSkins(const GameConfig& config, ConfigCheck& check)
{
	check.Unique(config.CharactersSkinSet, &CharacterSkinSetConfig::CharacterId);
	for (const CharacterSkinSetConfig& set : Records(config.CharactersSkinSet))
	{
		check.NotEmpty(set.CharacterSkinConfigs);
		check.Define(set.CharacterSkinConfigs, &CharacterSkinConfig::Id);
		for (const CharacterSkinConfig& skin : Records(set.CharacterSkinConfigs))
			check.Part(skin.Price);
	}

	check.Part(config.CharacterSkinUnlockerSet, [&](const CharacterSkinUnlockerSetConfig& set) {
		check.Unique(set.Items, &ICharacterSkinUnlockerConfig::CharacterSkinId);
		for (const ICharacterSkinUnlockerConfig& unlocker : Records(set.Items))
			if (auto* byGoal = dynamic_cast<const CharacterSkinGoalUnlockerConfig*>(&unlocker))
				check.Part(byGoal->Goal);
	});

	check.Part(config.CharacterSkinNotificationSet, [&](const CharacterSkinNotificationSetConfig& set) {
		for (const auto* list : {&set.ProgressNotificationConfig, &set.CompleteAndNotCollectNotificationConfig,
			&set.CompleteNotificationConfig})
		{
			check.Unique(*list, &CharacterSkinNotificationConfig::SkinId);
			for (const CharacterSkinNotificationConfig& notification : Records(*list))
				check.Part(notification.NotificationConfig);
		}
	});
}

} // namespace rooftop
