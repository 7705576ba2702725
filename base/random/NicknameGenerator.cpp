/*
 * Builds a nickname from five draws of the given service.
 */
#include "base/random/NicknameGenerator.h"

#include "base/random/IRandomService.h"

namespace rooftop {

std::string NicknameGenerator::GeneratePlayerNickname(IRandomService& randomService)
{
	std::string nickname = "Player";
	// The upper bound 10 is excluded, so each draw adds exactly one digit.
	for (int lowest : {0, 1, 1, 1, 1})
		nickname += std::to_string(randomService.Range(lowest, 10));
	return nickname;
}

} // namespace rooftop
