/*
 * Declares the class that carries out contents on a Game and reports which unique ones the player
 * has. It keeps no player data: the game comes in with a call or is reached through the providers,
 * and the collaborators are references that must outlive it. TryApplyContent is the centre,
 * choosing among the private helpers by the kind of content.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/SkillId.h"
#include "metagame/rules/game/ISignalObserver.h"
#include "metagame/rules/rewards/IContentModel.h"

namespace rooftop {

class CharacterSet;
class ICharacterConfiguration;
class ICharacterPrioritizedSkillsModel;
class ICharacterProvider;
class ICharacterSetFactory;
class ICharacterSkillConfiguration;
class ICharacterSkinConfiguration;
class ICharacterSkinSetProvider;
class ICharacterSkinUnlockerSetProvider;
class IGadgetSkillConfiguration;
class IGameMetricWriter;
class IGameSettingsConfiguration;
class IResourceModel;
class ISkillSetProvider;
struct GadgetContent;

class ContentModel final : public IContentModel
{
public:
	ContentModel(IResourceModel& resources, const ICharacterPrioritizedSkillsModel& prioritizedSkills,
		ICharacterSetFactory& characterSets, const ICharacterProvider& heroes,
		const ICharacterConfiguration& heroConfiguration, const IGameSettingsConfiguration& settings,
		ISignalObserver& signals, IGameMetricWriter& metrics,
		const ICharacterSkinConfiguration& skins, const ICharacterSkinSetProvider& skinSet,
		const ISkillSetProvider& skillSet, const ICharacterSkillConfiguration& characterSkills,
		const IGadgetSkillConfiguration& gadgetSkills, const ICharacterSkinUnlockerSetProvider& skinUnlockers)
		: _resources(resources), _prioritizedSkills(prioritizedSkills), _characterSets(characterSets),
		  _heroes(heroes), _heroConfiguration(heroConfiguration), _settings(settings), _signals(signals),
		  _metrics(metrics), _skins(skins), _skinSet(skinSet), _skillSet(skillSet),
		  _characterSkills(characterSkills), _gadgetSkills(gadgetSkills), _skinUnlockers(skinUnlockers) {}

	// The game isn't const because a CharacterSet is built over its state, though the query adds
	// nothing to it.
	bool HasUniqueContent(Game& game, const IUniqueContent& uniqueContent) const override;
	Contents ApplyContent(Game& game, const Contents& contents) override;
	std::shared_ptr<const IContent> TryApplyContent(Game& game,
		const std::shared_ptr<const IContent>& content) override;

private:
	CharacterSet HeroesOf(Game& game) const;

	// These answer whether the player was given something.
	bool AddSkill(SkillId skillId, int level);
	bool AddTemporarySkill(SkillId skillId, int level);
	bool AddCharacter(Game& game, CharacterId characterId, int level);
	bool AddTemporaryCharacter(Game& game, CharacterId characterId, int level);
	bool AddGadget(const GadgetContent& content);
	// May add the skin's hero as well. It can answer false though the skin was added, namely when
	// an unlocker could have unlocked it.
	bool AddSkin(Game& game, CharacterSkinId skinId);

	// Answers a content and not a bool, because the caller can't know beforehand which skill it
	// will be. Throws when no skill is available.
	std::shared_ptr<const IContent> AddRandomSkill();

	IResourceModel& _resources;
	const ICharacterPrioritizedSkillsModel& _prioritizedSkills;
	// Works on the game that is passed in, while `_heroes` finds a hero without being handed one.
	// Both must therefore lead to the same player's game.
	ICharacterSetFactory& _characterSets;
	const ICharacterProvider& _heroes;
	const ICharacterConfiguration& _heroConfiguration;
	const IGameSettingsConfiguration& _settings;
	ISignalObserver& _signals;
	IGameMetricWriter& _metrics;
	const ICharacterSkinConfiguration& _skins;
	const ICharacterSkinSetProvider& _skinSet;
	// Asked for the set at each use, so that no set is kept from one call to the next.
	const ISkillSetProvider& _skillSet;
	const ICharacterSkillConfiguration& _characterSkills;
	const IGadgetSkillConfiguration& _gadgetSkills;
	const ICharacterSkinUnlockerSetProvider& _skinUnlockers;
};

} // namespace rooftop
