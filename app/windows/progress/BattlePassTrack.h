/*
 * Declares the filler of the battle pass screen. It keeps no progress of its own: Fill reads
 * everything from its sources at each call and writes it into the screen that it is given.
 */
#pragma once

#include "ui/progress/BattlePassScreenModel.h"

namespace rooftop {

class IAssetDatabase;
class IBattlePassProvider;
class IBattlePassSequenceConfiguration;
class IBattlePassSequenceService;
class ICharacterSkinConfiguration;
class IContentItemViewModelFactory;
struct BattlePassRewardInfo;
struct BattlePassSequenceId;

// What the screen of the battle pass shows: how far the player is, and the rewards of both rows with the levels between
// them.
class BattlePassTrack
{
public:
	BattlePassTrack(const IBattlePassProvider& battlePass, const IBattlePassSequenceService& sequences,
		const IBattlePassSequenceConfiguration& configuration, const ICharacterSkinConfiguration& skins,
		const IContentItemViewModelFactory& items, const IAssetDatabase& assets)
		: _battlePass(battlePass), _sequences(sequences), _configuration(configuration), _skins(skins), _items(items),
		  _assets(assets) {}

	// May be called again for the same screen after a change, since existing cells are reused.
	void Fill(BattlePassScreenModel& screen) const;

private:
	// A template because the two rows may hold different types of cell, of which some can be
	// locked.
	template<class Cell>
	void FillRow(Collection<std::shared_ptr<Cell>>& row, const BattlePassSequenceId& sequence, int level,
		bool isPremiumActivated) const;
	// Takes the base type, so what the cells have in common is written once for both rows.
	void FillReward(BattlePassScreenElementBaseModel& cell, const BattlePassRewardInfo& reward, int level) const;

	const IBattlePassProvider& _battlePass;
	const IBattlePassSequenceService& _sequences;
	const IBattlePassSequenceConfiguration& _configuration;
	const ICharacterSkinConfiguration& _skins;
	const IContentItemViewModelFactory& _items;
	const IAssetDatabase& _assets;
};

} // namespace rooftop
