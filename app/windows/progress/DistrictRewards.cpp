/*
 * Fills the row of reward cells of a district and looks after the stands on which its heroes are
 * pictured. Fill gives each reward a state and passes it to FillReward, which sets pictures and
 * texts and, for a hero in a big cell, calls ShowHero. Cells are kept between districts, with
 * level N at index N - 1, while the stands are made anew at each fill. Stands therefore live in
 * _unitStands until the next Fill or until KillStands.
 */
#include "app/windows/progress/DistrictRewards.h"

#include "app/windows/HeroLooks.h"
#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/rendering/Texture.h"
#include "engine/scene/SceneObject.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/flow/IContentItemViewModelFactory.h"
#include "game/units/IProgressionRewardUnitStand.h"
#include "game/units/IUnitStand.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/info/IDistrictProgressionViewInfo.h"
#include "metagame/info/IProgressionRewardInfo.h"
#include "metagame/info/IProgressionUnitStandInfo.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionService.h"
#include "ui/progress/DistrictProgressionRewardsViewModel.h"
#include "ui/widgets/ContentItemViewModel.h"

#include <algorithm>

namespace rooftop {

void DistrictRewards::Fill(DistrictProgressionRewardsViewModel& track, const DistrictProgression& progression)
{
	// This also empties the list whose size gives each new stand its place.
	KillRewardStands(); // each costs a picture a frame
	const int reached = progression.LevelInfo().Level;
	const int next = progression.CurrentRewardLevel();
	const bool isAnyNext = _features.Get().IsCollectRewardsInAnyOrderEnabled;
	// The order of the checks matters. With level 5 reached, rewards 1 and 2 collected and 3 next,
	// level 3 is available, 4 and 5 are unavailable for collecting and 6 is unavailable. When any
	// order is allowed, 4 and 5 are available too.
	auto stateOf = [&](const ProgressionReward& reward) {
		using enum DistrictProgressionRewardState;
		if (reward.IsCollected)
			return Collected;
		if (reward.Level > reached)
			return Unavailable;
		return reward.Level == next || isAnyNext ? AvailableForCollect : UnavailableForCollect;
	};
	const std::vector<ProgressionReward> rewards = _rewards.GetAllRewards(progression.DistrictId());
	for (const ProgressionReward& reward : rewards)
	{
		// Adds one cell at a time, so the levels have to come as 1, 2, 3 without gaps for the
		// index below to be valid.
		if (track.Items.Count() < reward.Level)
			track.Items.Add(MakeCell(reward));
		TryTo("show a reward of a district", // and the others all the same
			[&] { FillReward(*track.Items[reward.Level - 1], reward, progression, stateOf(reward)); });
	}
	if (const auto big = progression.HighlightedRewards(); !big.empty())
	{
		// Takes the two ends of the list, so it counts on the highlighted rewards being sorted by
		// level.
		track.FirstBigLevel = big.front()->Level;
		track.LastBigLevel = big.back()->Level;
	}
	// Cells left from a longer district are hidden, not removed: with 12 cells and 8 rewards,
	// indices 8 to 11 are switched off. Cells that have no view yet are passed over.
	for (int i = 0; i < track.Items.Count(); ++i)
		if (const Ref<SceneObject>& view = track.Items[i]->ViewObject.Value())
			view->SetActive(i < static_cast<int>(rewards.size()));
}

std::shared_ptr<DistrictRewards::Cell> DistrictRewards::MakeCell(const ProgressionReward& reward)
{
	if (reward.IsHighlighted)
		return std::make_shared<DistrictProgressionHighlightRewardViewModel>();
	return std::make_shared<DistrictProgressionRewardViewModel>();
}

void DistrictRewards::FillReward(Cell& cell, const ProgressionReward& reward, const DistrictProgression& progression,
	DistrictProgressionRewardState state)
{
	const IContent& content = *reward.RewardContent->Content;
	const auto item = _items.CreateItemViewModel(*reward.RewardContent);
	const auto* hero = dynamic_cast<const CharacterContent*>(&content);
	// Whether a cell is big follows from its own type, which MakeCell chose when the level was
	// first added.
	auto* big = dynamic_cast<DistrictProgressionHighlightRewardViewModel*>(&cell);
	cell.IsHighlighted.Set(reward.IsHighlighted);
	cell.HasAds.Set(reward.IsAdWatch);
	cell.RewardLevel.Set(reward.Level);
	// The hero and the skin are null when the content is of another kind.
	cell.SetRewardImage.Execute(item->IconSprite.Value(), hero,
		dynamic_cast<const CharacterSkinProgressionRewardContent*>(&content));
	cell.RewardAmount.Set(item->Amount.Value());
	cell.RewardLabel.SetAndTell(reward.LocalizedRewardLabelKey); // with the amount
	cell.RewardItemIconScale.Set(reward.RewardItemIconScale);
	// The pictures are set before the state is told, so those who hear of the state find them in
	// place.
	FillLook(cell, progression.ViewInfo(), big, state == DistrictProgressionRewardState::AvailableForCollect);
	cell.RewardState.SetAndTell(state);
	if (!big)
		return;
	big->EnableHighlightType.Set(hero);
	if (hero)
		ShowHero(*big, hero->CharacterId, progression.UnitStandInfo());
}

void DistrictRewards::FillLook(Cell& cell, const IDistrictProgressionViewInfo& look, bool isBig, bool isReady) const
{
	auto show = [this](Property<SpriteAssetId>& picture, const SpriteAssetId& sprite) {
		picture.Set(_assets.GetSprite(sprite));
	};
	show(cell.DisableBg, isBig ? look.HighlightDisableRewardBgSpriteId : look.DefaultDisableRewardBgSpriteId);
	show(cell.LockImage, look.LockSpriteId);
	// A ready cell takes the active pictures whether it is big or not. Size matters only for the
	// other states, and the glow is set only here.
	if (isReady)
	{
		show(cell.RewardBg, look.ActiveRewardBgSpriteId);
		show(cell.RewardBorder, look.ActiveRewardBorderSpriteId);
		show(cell.RewardGlow, look.ActiveRewardGlowSpriteId);
	}
	else
	{
		show(cell.RewardBg, isBig ? look.HighlightRewardBgSpriteId : look.DefaultRewardBgSpriteId);
		show(cell.RewardBorder, isBig ? look.HighlightRewardBorderSpriteId : look.DefaultRewardBorderSpriteId);
	}
}

void DistrictRewards::ShowHero(DistrictProgressionHighlightRewardViewModel& cell, const CharacterId& heroId,
	const IProgressionUnitStandInfo& info)
{
	const int level = cell.RewardLevel.Value();
	const auto place = std::ranges::find(info.UnitStandVisualConfig, level, &IProgressionUnitStandVisualInfo::Level);
	// Thrown before anything is spawned, so no stand is left behind.
	if (place == info.UnitStandVisualConfig.end())
		throw ConfigurationException(Format("Nothing says how {0} stands at level {1}", heroId, level));
	auto picture = std::make_shared<RenderTexture>(
		static_cast<int>(info.RenderTextureSize.x), static_cast<int>(info.RenderTextureSize.y));
	const Ref<IProgressionRewardUnitStand> stand = _stands.Spawn(info.PrefabId, *place);
	_looks.Get(heroId).StandOn(*stand);
	stand->SetRenderTexture(picture);
	// The size is read before this stand is added to the list: the first gets 0, the second 1.
	stand->SetPositionByOrder(static_cast<int>(_unitStands.size()));
	cell.RenderTexture.Set(picture);
	// Only stands in this list are killed later, so each one spawned has to end up here.
	_unitStands.push_back(stand);
}

int DistrictRewards::FindRewardToShow(const DistrictProgression& progression, const CharacterId& hero) const
{
	const std::vector<ProgressionReward> rewards = _rewards.GetAllRewards(progression.DistrictId());
	// Without a hero it is the next reward, but no further than the count less two: of 10 rewards,
	// next 3 gives 3 and next 10 gives 8.
	if (hero.IsMissingOrEmpty())
		return std::min(progression.CurrentRewardLevel(), static_cast<int>(rewards.size()) - 2);
	const auto found = std::ranges::find_if(rewards, [&](const ProgressionReward& reward) {
		const auto* content = dynamic_cast<const CharacterContent*>(reward.RewardContent->Content.Get());
		return content && content->CharacterId == hero;
	});
	// The result is the level of the reward and not its index; 0 means that no reward of this
	// district gives the hero.
	return found == rewards.end() ? 0 : found->Level;
}

void DistrictRewards::KillStands()
{
	// The shared hero stand is not killed but switched off and put back to its plain place and
	// size, so the next one to use it does not inherit them.
	_heroStand.SetActive(false);
	_heroStand.SetCharacterVisibility(false);
	_heroStand.SetCharacterPosition(Vector3::Zero);
	_heroStand.SetCharacterScale(Vector3::One);
	KillRewardStands();
}

void DistrictRewards::KillRewardStands()
{
	// The list is emptied before the first Kill, so no stand is killed twice through it.
	// References that are already empty are passed over.
	for (const Ref<IProgressionRewardUnitStand>& stand : std::exchange(_unitStands, {}))
		if (stand)
			stand->Kill();
}

} // namespace rooftop
