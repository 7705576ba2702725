/*
 * Brings the battle pass screen up to date from the pass, its reward sequences and the
 * configuration. Fill writes the progress first, then the free row, the level marks and the
 * premium row, and at last moves the screen to a reward level. Rows and marks only grow, so a
 * repeated Fill updates the elements that are there instead of building them again.
 */
#include "app/windows/progress/BattlePassTrack.h"

#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/flow/IContentItemViewModelFactory.h"
#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "ui/widgets/ContentItemViewModel.h"

namespace rooftop {

static void FillMarks(Collection<std::shared_ptr<BattlePassScreenMiddleElementModel>>& marks, int count, int level)
{
	// Marks are numbered from 1 in the order they are added, and those already there are kept.
	while (marks.Count() < count)
	{
		auto mark = std::make_shared<BattlePassScreenMiddleElementModel>();
		mark->Level.Set(marks.Count() + 1);
		marks.Add(std::move(mark));
	}
	// At level 3, marks 1 to 3 are complete and 4 is not.
	for (const auto& mark : marks)
		mark->IsComplete.Set(level >= mark->Level.Value());
}

void BattlePassTrack::Fill(BattlePassScreenModel& screen) const
{
	// One pass serves the whole update, so both rows are filled for the same level and premium
	// state.
	const BattlePass pass = _battlePass.Get();
	const ProgressionLevelInfo level = pass.LevelInfo();
	screen.IsPremiumActivated.Set(pass.IsPremiumActivated());
	screen.SetExperience.Execute(level.Level, level.ExperienceInLevel, level.ExperienceForNextLevel, level.IsMaxLevel);
	screen.MiddleSliderValue.Set(_configuration.GetSliderValue(level.Level));
	FillRow(screen.TopElements, BattlePassSequenceId::Free, level.Level, pass.IsPremiumActivated());
	// Has to follow the free row, whose length sets the number of marks.
	FillMarks(screen.MiddleElements, screen.TopElements.Count(), level.Level);
	FillRow(screen.BottomElements, BattlePassSequenceId::Premium, level.Level, pass.IsPremiumActivated());
	screen.SnapToCurrentElement.Execute(pass.FindMinimumRewardLevel());
}

template<class Cell>
void BattlePassTrack::FillRow(Collection<std::shared_ptr<Cell>>& row, const BattlePassSequenceId& sequence, int level,
	bool isPremiumActivated) const
{
	for (const BattlePassRewardInfo& reward : _sequences.GetRewards(sequence))
	{
		// At most one cell is added for each reward, and the index is its level less one. So the
		// rewards have to come in order from level 1 without gaps: level 1 makes cell 0, level 2
		// makes cell 1.
		if (row.Count() < reward.Level)
		{
			auto cell = std::make_shared<Cell>();
			cell->SequenceId = sequence;
			cell->Level = reward.Level;
			row.Add(std::move(cell));
		}
		Cell& cell = *row[reward.Level - 1];
		// Decided at compile time: a cell type without a lock skips this line altogether.
		if constexpr (requires { cell.IsLocked; })
			cell.IsLocked.SetAndTell(!isPremiumActivated);
		TryTo("show a reward of the battle pass", [&] { FillReward(cell, reward, level); }); // and the others all the same
	}
}

// The reward's content and the item in it are dereferenced unchecked, so both have to be set.
void BattlePassTrack::FillReward(
	BattlePassScreenElementBaseModel& cell, const BattlePassRewardInfo& reward, int level) const
{
	const auto item = _items.CreateItemViewModel(*reward.RewardContent);
	const IContent& content = *reward.RewardContent->Content;
	const auto* skin = dynamic_cast<const CharacterSkinContent*>(&content);
	// Collected wins over the level. For a player at level 4, an uncollected reward of level 4 is
	// available and one of level 5 is not.
	cell.State.SetAndTell(reward.IsCollected ? BattlePassElementState::Collected
			: level < reward.Level           ? BattlePassElementState::UnavailableForCollect
											 : BattlePassElementState::AvailableForCollect);
	cell.RewardBg.Set(_assets.GetSprite(reward.BackgroundAssetId));
	// A skin has an icon of its own for the battle pass; all else uses the picture of its item.
	cell.RewardImage.Set(skin ? _assets.GetSprite(_skins.GetBattlePassRewardIconId(skin->CharacterSkinId))
							  : item->IconSprite.Value());
	cell.RewardScale.Set(reward.IconScale);
	cell.RewardAmount.Set(item->Amount.Value());
	cell.RewardLabel.Set(reward.LocalizedRewardLabelKey);
	// The cast gives null for any other content, which switches the label off.
	cell.IsHeroLabelActive.Set(dynamic_cast<const CharacterContent*>(&content));
}

} // namespace rooftop
