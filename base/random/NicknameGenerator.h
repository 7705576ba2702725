#pragma once

#include <string>

namespace rooftop {

class IRandomService;

class NicknameGenerator
{
public:
	// "Player" and five digits, of which only the first may be 0.
	static std::string GeneratePlayerNickname(IRandomService& randomService);
};

} // namespace rooftop
