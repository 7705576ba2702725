#pragma once

namespace rooftop {

class IAnalytics;
class IBattlePassCollectRewardNotifier;
class IBattlePassProvider;
class IBattlePassSequenceService;
class ICharacterProvider;
class ICharacterSkinUnlockNotificationService;
class IDistrictProgressionCollectRewardNotifier;
class IDistrictProgressionProvider;
class IDistrictProgressionService;
class ISkillProvider;
class SignalBus;
struct BattlePassSequenceId;
struct DistrictId;
struct IContent;

struct CollectedReward
{
	bool IsGiven = false; // if false, he had it already, and no window opens
	int Cash = 0;         // the cash in the reward, which can fly to its counter
};

// Gives the player the reward of a level that he has reached, reports it, and shows it in the popup that leads on to the
// next one:
//
//     Window.CashCount += _rewards.Collect(district, level).Cash;
class RewardCollector
{
public:
	RewardCollector(const IDistrictProgressionProvider& progressions, IDistrictProgressionService& districts,
		IDistrictProgressionCollectRewardNotifier& districtPopup, const IBattlePassProvider& battlePass,
		IBattlePassSequenceService& sequences, IBattlePassCollectRewardNotifier& battlePassPopup,
		ICharacterSkinUnlockNotificationService& skins, const ICharacterProvider& heroes, const ISkillProvider& skills,
		IAnalytics& analytics, SignalBus& signals)
		: _progressions(progressions), _districts(districts), _districtPopup(districtPopup), _battlePass(battlePass),
		  _sequences(sequences), _battlePassPopup(battlePassPopup), _skins(skins), _heroes(heroes), _skills(skills),
		  _analytics(analytics), _signals(signals) {}

	CollectedReward Collect(const DistrictId& district, int level, bool isAdWatched = false);

	// The screen's `SequenceId` must be this one by then.
	CollectedReward Collect(const BattlePassSequenceId& sequence, int level);

private:
	void LeaveOutOfNotices(const IContent& reward);
	void ReportSkill(const IContent& given, bool isAdWatched);

	const IDistrictProgressionProvider& _progressions;
	IDistrictProgressionService& _districts;
	IDistrictProgressionCollectRewardNotifier& _districtPopup;
	const IBattlePassProvider& _battlePass;
	IBattlePassSequenceService& _sequences;
	IBattlePassCollectRewardNotifier& _battlePassPopup;
	ICharacterSkinUnlockNotificationService& _skins;
	const ICharacterProvider& _heroes;
	const ISkillProvider& _skills;
	IAnalytics& _analytics;
	SignalBus& _signals;
};

} // namespace rooftop
