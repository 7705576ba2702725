#pragma once

#include "base/records/ContentReader.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"

namespace rooftop {

// A configuration that a test writes as content/ is written:
//
//     GivenConfig given;
//     given.Write(given.Config.GadgetSet, R"([{ "Id": "WebShot", "CharacterId": "Korvex" }])");
//     GadgetConfiguration gadgets(given);
struct GivenConfig : IGameConfigProvider
{
	GameConfig& Get() override { return Config; }

	template<class T>
	static void Write(T& part, std::string text)
	{
		ContentReader reader;
		reader.Read("test", std::move(text), part);
		reader.ThrowErrors();
	}

	GameConfig Config;
};

} // namespace rooftop
