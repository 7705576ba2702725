#pragma once

#include "base/records/MendDocument.h"

namespace rooftop {

class ConfigCheck;
class ICharacterConfiguration;
class ICharacterSkillConfiguration;
class IGadgetSkillConfiguration;
class IGameConfigProvider;
class ISideMissionDatabase;

// Mends the text of a saved game. What can't be read in it, or can't be true, comes from its last copy. Since the file tells
// whether a row was changed on the disk, this is for what an older or faulty client wrote.
class GameStateMender
{
public:
	GameStateMender(IGameConfigProvider& config, const ICharacterConfiguration& heroes,
		const ICharacterSkillConfiguration& heroSkills, const IGadgetSkillConfiguration& gadgetSkills,
		const ISideMissionDatabase& sideMissions)
		: _config(config), _heroes(heroes), _heroSkills(heroSkills), _gadgetSkills(gadgetSkills), _sideMissions(sideMissions) {}

	// A text that can't be read at all stays as it is.
	std::string Mend(const std::string& document, const std::function<std::string()>& readCopy) const;

	// What is whole of a text that ends in the middle; empty if that is nothing.
	std::string MendBeginning(const std::string& document) const;

private:
	const void* FindImpossible(const ConfigCheck& ids, const Description& type, const void* value) const;

	IGameConfigProvider& _config;
	const ICharacterConfiguration& _heroes;
	const ICharacterSkillConfiguration& _heroSkills;
	const IGadgetSkillConfiguration& _gadgetSkills;
	const ISideMissionDatabase& _sideMissions;
};

} // namespace rooftop
