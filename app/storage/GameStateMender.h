#pragma once

#include "base/records/MendDocument.h"

namespace rooftop {

class ConfigCheck;
class IGameConfigProvider;
class ISideMissionDatabase;

// Mends the text of a saved game. What can't be read in it, or can't be true, comes from its last copy. Since the file tells
// whether a row was changed on the disk, this is for what an older or faulty client wrote.
class GameStateMender
{
public:
	GameStateMender(IGameConfigProvider& config, const ISideMissionDatabase& sideMissions)
		: _config(config), _sideMissions(sideMissions) {}

	// A text that can't be read at all stays as it is.
	std::string Mend(const std::string& document, const std::function<std::string()>& readCopy) const;

	// What is whole of a text that ends in the middle; empty if that is nothing.
	std::string MendBeginning(const std::string& document) const;

private:
	bool IsPossible(const ConfigCheck& ids, const Description& type, const void* word) const;

	IGameConfigProvider& _config;
	const ISideMissionDatabase& _sideMissions;
};

} // namespace rooftop
