/*
 * Turns contents into changes of the player's game and tells which unique ones he has already.
 * TryApplyContent finds the kind of a content by trying casts in turn, then hands it to an Add
 * method, sets a flag in the state or writes a metric; ApplyContent runs it over a list in order.
 * HasUniqueContent goes through the unique kinds in the same manner but only reads. New skills,
 * heroes, gadgets, skins and the premium battle pass are announced through `_signals`. Nothing is
 * saved here, so that is left to the caller.
 */
#include "metagame/rules/rewards/ContentModel.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/contents/BattlePassContent.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterRandomSkillContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/NoAdsContent.h"
#include "metagame/contents/PlayOfflineContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/contents/TemporarySkillContent.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/gadgets/GadgetSignals.h"
#include "metagame/rules/gadgets/SwapGadget.h"
#include "metagame/rules/game/Game.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/CharacterSet.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/ICharacterSetFactory.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"
#include "metagame/rules/skills/ICharacterPrioritizedSkillsModel.h"
#include "metagame/rules/skills/ISkillSetProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/skills/SkillSet.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "metagame/rules/skins/BringsHero.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "metagame/rules/skins/ICharacterSkinUnlocker.h"
#include "metagame/rules/skins/ICharacterSkinUnlockerSetProvider.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/rules/wallet/IResourceModel.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

namespace {

// Null when the content is of another kind, which lets the branches below test and bind in one
// step. Types derived from Kind match too, so the first branch that fits wins.
template<class Kind>
const Kind* As(const IContent& content) { return dynamic_cast<const Kind*>(&content); }

// Only builds the exception and leaves the throw to the callers, where it visibly closes the last
// path of HasUniqueContent, which must otherwise return a value.
NotImplementedException NotSupported(const IContent& content)
{
	return NotImplementedException(Format("The content type {0} is not supported", KindName(content)));
}

} // namespace

// The list holds the contents as they came in: a random skill stays the random content here, since
// the result of TryApplyContent serves just as a yes or no. Whoever needs the skill that was
// picked has to call TryApplyContent. If one content throws, those before it stay applied.
Contents ContentModel::ApplyContent(Game& game, const Contents& contents)
{
	Contents applied;
	for (const std::shared_ptr<const IContent>& content : contents)
		if (TryApplyContent(game, content))
			applied.push_back(content);
	return applied;
}

std::shared_ptr<const IContent> ContentModel::TryApplyContent(Game& game,
	const std::shared_ptr<const IContent>& content)
{
	AssertUtils::NotNull(content, "content");
	// Kinds that make no difference between a first and a second time, such as resources and the
	// purchase flags, leave this true and so count as given each time.
	bool isGiven = true;
	if (auto* resource = As<ResourceContent>(*content))
		_resources.AddResource(game.Inventory(), *resource->Resource);
	else if (auto* skill = As<SkillContent>(*content))
		isGiven = AddSkill(skill->SkillId, skill->Level);
	else if (auto* lentSkill = As<TemporarySkillContent>(*content))
		isGiven = AddTemporarySkill(lentSkill->SkillId, lentSkill->Level);
	else if (auto* hero = As<CharacterContent>(*content))
		isGiven = AddCharacter(game, hero->CharacterId, hero->Level);
	else if (auto* lentHero = As<TemporaryCharacterContent>(*content))
		isGiven = AddTemporaryCharacter(game, lentHero->CharacterId, lentHero->Level);
	else if (auto* gadget = As<GadgetContent>(*content))
		isGiven = AddGadget(*gadget);
	else if (auto* skin = As<CharacterSkinContent>(*content))
		isGiven = AddSkin(game, skin->CharacterSkinId);
	else if (auto* reward = As<CharacterSkinProgressionRewardContent>(*content))
		_metrics.WriteMetric(CharacterSkinProgressionRewardCollectedMetric{reward->CharacterSkinId});
	else if (As<CharacterRandomSkillContent>(*content))
		return AddRandomSkill();
	else if (As<NoAdsContent>(*content))
		game.State().IsNoAdsPurchased = true;
	else if (As<PlayOfflineContent>(*content))
		game.State().IsPlayOfflinePurchased = true;
	else if (As<BattlePassContent>(*content))
	{
		// Set before the signal goes out, so that a listener who reads the state finds the premium
		// pass active.
		game.State().BattlePassState->IsPremiumActivated = true;
		_signals.Fire(BattlePassPremiumActivatedSignal{});
	}
	else
		throw NotSupported(*content);
	// Null tells that the player got nothing, and makes ApplyContent leave the content out.
	return isGiven ? content : nullptr;
}

// True covers more than ownership: it is also the answer for what couldn't be given at all, such
// as a gadget whose hero isn't found, so callers who then choose an alternate do so for these as
// well. A new unique kind needs a branch both here and in TryApplyContent, for each throws on a
// kind that it doesn't know.
bool ContentModel::HasUniqueContent(Game& game, const IUniqueContent& content) const
{
	if (auto* skill = As<SkillContent>(content))
		return _skillSet.Get().HasSkill(skill->SkillId);
	if (auto* lentSkill = As<TemporarySkillContent>(content))
		return _skillSet.Get().HasSkill(lentSkill->SkillId);
	// Asks for one skill just to see whether there is any. AddRandomSkill makes the same query and
	// throws when it comes back empty, so checking here first avoids that exception.
	if (As<CharacterRandomSkillContent>(content))
		return _prioritizedSkills.GetAvailablePrioritizedSkills(1).empty();
	// A hero who is merely lent doesn't count, so the lasting one can still be given. The lent
	// kind below asks the wider HasCharacter instead.
	if (auto* hero = As<CharacterContent>(content)) // one who was taken out of the game can't be given
		return !_heroConfiguration.IsExists(hero->CharacterId)
			|| HeroesOf(game).HasNotTemporaryCharacter(hero->CharacterId);
	if (auto* lentHero = As<TemporaryCharacterContent>(content))
		return HeroesOf(game).HasCharacter(lentHero->CharacterId);
	if (auto* gadget = As<GadgetContent>(content))
	{
		std::shared_ptr<Character> owner = _heroes.Find(gadget->GadgetId);
		// The null test has to come first, since the gadget set is reached through the hero.
		return !owner || owner->GadgetSet().HasGadget(gadget->GadgetId); // without its hero it is of no use
	}
	if (auto* skin = As<CharacterSkinContent>(content))
		return _skinSet.Get().HasSkin(skin->CharacterSkinId);
	// Applying this reward leaves no mark in the game, just a metric, so having the skin stands
	// for having the reward.
	if (auto* reward = As<CharacterSkinProgressionRewardContent>(content))
		return _skinSet.Get().HasSkin(reward->CharacterSkinId);
	if (As<NoAdsContent>(content))
		return game.State().IsNoAdsPurchased;
	if (As<PlayOfflineContent>(content))
		return game.State().IsPlayOfflinePurchased;
	if (As<BattlePassContent>(content))
		return game.State().BattlePassState->IsPremiumActivated;
	throw NotSupported(content);
}

// The set is a passing object: AddTemporaryCharacter drops it right after the call. What is added
// through it therefore has to live in the shared state and not in the set.
CharacterSet ContentModel::HeroesOf(Game& game) const
{
	return _characterSets.Create(game.State().CharacterSet.Share());
}

// A skill that the set turns down ends here without a signal. Otherwise its owner decides which
// signal goes out: characters are looked up first, then gadgets. A skill with neither is added
// silently and still counts as given.
bool ContentModel::AddSkill(SkillId skillId, int level)
{
	if (!_skillSet.Get().AddSkill(skillId, level))
		return false;
	if (_characterSkills.TryGetOwnerId(skillId))
		_signals.Fire(CharacterSkillObtainedSignal{{skillId, level}});
	else if (_gadgetSkills.TryGetOwnerId(skillId))
		_signals.Fire(GadgetSkillObtainedSignal{{skillId, level}});
	return true;
}

// Announced with the same signal as a lasting skill, so listeners can't tell from it that this one
// is lent.
bool ContentModel::AddTemporarySkill(SkillId skillId, int level)
{
	bool isAdded = _skillSet.Get().AddTemporarySkill(skillId, level);
	if (isAdded)
		_signals.Fire(CharacterSkillObtainedSignal{{skillId, level}});
	return isAdded;
}

// A hero who is there just temporarily passes the test below and is added, which is how a lent
// hero becomes a lasting one.
bool ContentModel::AddCharacter(Game& game, CharacterId characterId, int level)
{
	CharacterSet heroes = HeroesOf(game);
	if (heroes.HasNotTemporaryCharacter(characterId))
		return false;
	std::shared_ptr<Character> hero = heroes.AddCharacter(characterId, level);
	// Carries the level that the hero has after the add, which need not be the one that was asked
	// for.
	_signals.Fire(CharacterObtainedSignal{{characterId, hero->Level()}});
	return true;
}

bool ContentModel::AddTemporaryCharacter(Game& game, CharacterId characterId, int level)
{
	bool isAdded = HeroesOf(game).AddTemporaryCharacter(characterId, level);
	_signals.Fire(TemporaryCharacterObtainedSignal{{characterId, level}});
	return isAdded;
}

// The hero is found by the gadget's id. Without one nothing changes and the answer is false, in
// line with HasUniqueContent, which reports such a gadget as owned.
bool ContentModel::AddGadget(const GadgetContent& content)
{
	std::shared_ptr<Character> owner = _heroes.Find(content.GadgetId);
	if (!owner)
		return false;
	bool isAdded = owner->GadgetSet().AddGadget(content.GadgetId);
	_signals.Fire(GadgetObtainedSignal{{content.GadgetId}});
	if (content.EquipImmediately)
	{
		// Comes after the add, so that the set has the gadget by the time it is swapped in. It
		// doesn't depend on `isAdded`: a gadget that was there before is equipped too, though the
		// answer is false.
		SwapGadget(owner->GadgetSet(), content.GadgetId, _signals);
		_signals.Fire(GadgetEquippedSignal{{content.GadgetId}});
	}
	return isAdded;
}

bool ContentModel::AddSkin(Game& game, CharacterSkinId skinId)
{
	CharacterId hero = _skins.GetCharacter(skinId);
	// Comes before the test for the skin, so a player who has the skin but lacks its hero still
	// gets the hero, at level 1. AddCharacter leaves an owned hero alone, and its answer is
	// dropped because this method reports on the skin.
	if (BringsHero(_settings, _heroConfiguration, hero))
		AddCharacter(game, hero, 1);

	CharacterSkinSet skins = _skinSet.Get();
	if (skins.HasSkin(skinId))
		return false;
	skins.AddSkin(skinId);
	_signals.Fire(CharacterSkinObtainedSignal{skinId, hero});

	// A skin that could be bought doesn't count as given.
	const ICharacterSkinUnlocker* unlocker = _skinUnlockers.Get().FindUnlocker(skinId);
	// With an unlocker that can unlock, the skin is in the set and its signal has gone out, yet
	// the answer is false: TryApplyContent then gives null, and ApplyContent leaves the skin out
	// of its list.
	return !unlocker || !unlocker->CanUnlock();
}

// Takes the first skill that the prioritized list offers and answers it as a SkillContent in place
// of the random content, so that the caller learns what came out.
std::shared_ptr<const IContent> ContentModel::AddRandomSkill()
{
	std::vector<std::shared_ptr<Skill>> skills = _prioritizedSkills.GetAvailablePrioritizedSkills(1);
	if (skills.empty())
		throw InvalidOperationException("Can't add random skill to character. No skills available.");
	AddSkill(skills[0]->Id(), 1);
	return std::make_shared<SkillContent>(skills[0]->Id(), skills[0]->Level());
}

} // namespace rooftop
