#include "metagame/config/progress/LevelsCheck.h"

#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterRandomSkillContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/info/RewardWithAlternate.h"
#include "metagame/resources/Cash.h"

namespace rooftop {

namespace {

template<class... Kinds>
bool IsOneOf(const IContent& content)
{
	return (dynamic_cast<const Kinds*>(&content) || ...);
}

bool CanBePresented(const IContent& content)
{
	if (auto* resource = dynamic_cast<const ResourceContent*>(&content))
		return dynamic_cast<const Cash*>(resource->Resource.Get());
	return IsOneOf<CharacterContent, CharacterRandomSkillContent, GadgetContent, CharacterSkinContent,
		CharacterSkinProgressionRewardContent>(content);
}

} // namespace

void CheckReward(const RewardWithAlternate& reward, ConfigCheck& check)
{
	check.Part(reward.MainRewardContent, [&](const ContentItem& main) { check.Part(main.Content); });
	if (reward.AlternateRewardContent)
		check.Part(reward.AlternateRewardContent->Content);
	else if (reward.MainRewardContent)
		check.Advise([&] {
			check.Require(!dynamic_cast<const IUniqueContent*>(reward.MainRewardContent->Content.Get()),
				reward.MainRewardContent,
				"Whoever owns this already gets nothing: AlternateRewardContent is missing.");
		});
}

void CheckLevelReward(const RewardWithAlternate& reward, ConfigCheck& check)
{
	CheckReward(reward, check);
	for (const Owned<ContentItem>* item : {&reward.MainRewardContent, &reward.AlternateRewardContent})
		if (*item && (*item)->Content)
			check.Require(CanBePresented(*(*item)->Content), (*item)->Content,
				"Levels can reward only cash, heroes, random skills, gadgets and skins.");
}

} // namespace rooftop
