/*
 * Opens the level-up window for either the battle pass or a district. Both Notify methods look at
 * the same two feature flags but want opposite values of the battle pass one, so at most one of
 * them acts under a given configuration. Each gathers its icon, background, title, number and
 * reward and passes them to Show, which turns the reward into a panel, opens the window, puts a
 * hero on the stand if there is one, and fills the rest.
 */
#include "app/windows/progress/LevelUpNotifiers.h"

#include "app/windows/progress/RewardPanels.h"
#include "base/Errors.h"
#include "base/random/RandomServiceProvider.h"
#include "base/sequences/IEnumerableExtensions.h"
#include "engine/scene/SceneObject.h"
#include "game/core/IAssetDatabase.h"
#include "game/units/IUnitStand.h"
#include "metagame/config/battlepass/BattlePassSequenceSetConfig.h"
#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/info/IDistrictInfo.h"
#include "metagame/info/IDistrictProgressionViewInfo.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/districts/IDistrictProgressionService.h"
#include "metagame/rules/skills/Skill.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/progress/DistrictProgressionLevelUpViewModel.h"
#include "ui/progress/DistrictProgressionSkillRewardView.h"

namespace rooftop {

namespace {

// How many skills are asked for when the reward doesn't name one.
constexpr int RandomSkillCount = 3;
constexpr Vector3 CharacterPosition{0, 0.325f, 0};
constexpr Vector3 CharacterScale{0.7f, 0.7f, 0.7f};

} // namespace

// The panel is made before the window opens, because Get throws for content it doesn't support and
// then no half-filled window is left standing.
DistrictProgressionLevelUpViewModel& ProgressionLevelUpNotifier::Show(const Level& level, const ContentItem& reward,
	const LocalizationId& label)
{
	const RewardPanel panel = _panels.Get(*reward.Content, label);
	auto& window = *_navigator.Show<DistrictProgressionLevelUpViewModel>();
	// Cleared for every level, so a battle pass level carries no district. The district notifier
	// sets its own id after Show has returned.
	window.DistrictId = {};
	window.DistrictIcon.Set(_assets.GetSprite(level.Icon));
	window.LevelBg.Set(_assets.GetSprite(level.Background));
	window.LevelUpKey.Set(level.Title);
	window.LevelText.Set(std::to_string(level.Number));
	if (panel.Hero)
	{
		panel.Hero->StandOn(_stand);
		_stand.SetActive(true);
		_stand.SetCharacterVisibility(true);
		_stand.SetProgressionPreset(true);
		_stand.SetCharacterPosition(CharacterPosition);
		_stand.SetCharacterScale(CharacterScale);
	}
	// The slots are filled before Fill announces the type, so whoever listens to the type finds
	// the skills in place. The skill is null for a random skill reward.
	if (panel.Type == RewardPanel::Kind::Skill)
		OfferSkills(window, panel.Skill);
	RewardPanels::Fill(window, panel);
	return window;
}

// The window shows one after another, beginning with the first. Most levels don't say which one they will bring.
void ProgressionLevelUpNotifier::OfferSkills(DistrictProgressionLevelUpViewModel& window,
	const std::shared_ptr<const Skill>& certain) const
{
	// With no certain skill this holds a single null, which the assignment below replaces with the
	// possible ones in shuffled order.
	std::vector<std::shared_ptr<const Skill>> skills{certain};
	if (!certain)
	{
		const auto possible = _districts.GetRandomSkills(RandomSkillCount);
		skills.assign(possible.begin(), possible.end());
		IEnumerableExtensions::ShuffleInPlace(skills, *RandomServiceProvider::GetDefault());
	}
	// Slots and skills are walked together. With one certain skill and three slots, the first slot
	// gets it and the other two get null and are hidden; skills beyond the last slot are dropped.
	for (std::size_t i = 0; const Ref<DistrictProgressionSkillRewardView>& slot : window.SkillSlots)
	{
		const Skill* skill = i < skills.size() ? skills[i++].get() : nullptr;
		slot->SetActive(false);
		slot->Object().SetActive(skill);
		if (skill)
			slot->SetData(_assets.GetSprite(skill->IconId()), _assets.GetVideoClip(skill->VideoClipId()),
				skill->LocalizedNameKey());
	}
}

void BattlePassLevelUpNotifier::Notify(int level)
{
	const GameFeaturesConfig& features = _features.Get();
	if (features.IsDistrictProgressionLevelUpNotifierDisabled || !features.IsBattlePassEnabled)
		return;
	const BattlePassViewConfig& look = _configuration.GetViewConfig();
	// The reward comes from the premium sequence, whether or not the player owns it.
	const BattlePassRewardInfo reward = _sequences.GetReward(BattlePassSequenceId::Premium, level);
	Show({look.LogoSpriteAssetId, look.LevelSpriteAssetId, look.LevelUpTitle, _battlePass.Get().LevelInfo().Level},
		*reward.RewardContent, reward.LocalizedRewardLabelKey);
}

void DistrictProgressionLevelUpNotifier::Notify(const DistrictId& districtId, int level)
{
	const GameFeaturesConfig& features = _features.Get();
	if (features.IsDistrictProgressionLevelUpNotifierDisabled || features.IsBattlePassEnabled)
		return;
	// Kept in a local until the end, since the level passed to Show only refers to data reached
	// through it.
	const DistrictProgression progression = _progressions.GetProgression(districtId);
	const ProgressionReward reward = _districts.GetReward(districtId, level);
	const IDistrictProgressionViewInfo& look = progression.ViewInfo();
	auto& window = Show({progression.DistrictInfo().ActiveIconId, look.LevelSpriteId, look.LevelUpTitle,
		progression.LevelInfo().Level}, *reward.RewardContent, reward.LocalizedRewardLabelKey);
	// Has to come after Show, which empties the id.
	window.DistrictId = districtId;
}

} // namespace rooftop
