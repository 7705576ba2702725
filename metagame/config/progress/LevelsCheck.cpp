/*
 * Checks authored rewards before the game relies on them. CheckReward covers what holds for any
 * reward: labels that match the content, valid parts, and an alternate for content that can be
 * owned just once. CheckLevelReward runs it first and then limits the content to the kinds that
 * level screens can present. Findings go to the ConfigCheck, as advice or as requirements.
 */
#include "metagame/config/progress/LevelsCheck.h"

#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterRandomSkillContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/info/RewardWithAlternate.h"
#include "metagame/resources/Cash.h"

namespace rooftop {

namespace {

// Tests the dynamic type against each kind in turn and stops at the first match. Types derived
// from a kind match too.
template<class... Kinds>
bool IsOneOf(const IContent& content)
{
	return (dynamic_cast<const Kinds*>(&content) || ...);
}

bool CanBePresented(const IContent& content)
{
	// Resources are decided here alone: cash passes, and another resource, or none, gives a null
	// pointer and thus false.
	if (auto* resource = dynamic_cast<const ResourceContent*>(&content))
		return dynamic_cast<const Cash*>(resource->Resource.Get());
	return IsOneOf<CharacterContent, CharacterRandomSkillContent, SkillContent, GadgetContent,
		CharacterSkinContent, CharacterSkinProgressionRewardContent>(content);
}

// A label is the name of what is given, such as "Gadget/WebShot".
void CheckLabel(const LocalizationId& label, const Owned<ContentItem>& item, ConfigCheck& check)
{
	if (!item || !item->Content || label.IsMissingOrEmpty())
		return;
	// The content is known just by its interface, so its actual kind is identified first to reach
	// the members of the derived type.
	const AnyRecord content = Identify(RecordOf<IContent>::Info, item->Content.Get());
	// The id starts with a slash so that a whole name must match: for WebShot, "Gadget/WebShot"
	// passes but "Gadget/BigWebShot" doesn't. It is declared anew for each member, so names don't
	// pile up.
	for (const Member& member : AllMembers(*content.Kind))
		if (std::string id = "/"; member.Type->Shape == Shape::Word && member.Type->Word->Write(member.In(content.Record), id))
			check.Advise(label.View().ends_with(id), label, "This names something else than what is given.");
}

} // namespace

void CheckReward(const RewardWithAlternate& reward, ConfigCheck& check)
{
	CheckLabel(reward.LocalizedMainRewardLabelKey, reward.MainRewardContent, check);
	CheckLabel(reward.LocalizedAlternateRewardLabelKey, reward.AlternateRewardContent, check);
	check.Part(reward.MainRewardContent, [&](const ContentItem& main) { check.Part(main.Content); });
	// An alternate is optional, so its absence matters just for unique content, which a player may
	// own already.
	if (reward.AlternateRewardContent)
		check.Part(reward.AlternateRewardContent->Content);
	else if (reward.MainRewardContent)
		check.Advise(!dynamic_cast<const IUniqueContent*>(reward.MainRewardContent->Content.Get()), reward.MainRewardContent,
			"Whoever owns this already gets nothing: AlternateRewardContent is missing.");
}

void CheckLevelReward(const RewardWithAlternate& reward, ConfigCheck& check)
{
	CheckReward(reward, check);
	// Goes over pointers to the two fields, so that the check sees the reward's own items. Absent
	// items or contents are skipped, as there is nothing to classify.
	for (const Owned<ContentItem>* item : {&reward.MainRewardContent, &reward.AlternateRewardContent})
		if (*item && (*item)->Content)
			check.Require(CanBePresented(*(*item)->Content), (*item)->Content,
				"Levels can reward only cash, heroes, skills, gadgets and skins.");
}

} // namespace rooftop
