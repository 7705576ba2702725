#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"

namespace rooftop {

namespace {

void CheckConfig(const Assets& assets, const AssetLibrary&, ContentReader& reader)
{
	ConfigCheck check(reader);
	if (auto config = assets.Find<GameConfig>("config"))
		CheckGameConfig(*config, check);
}

const ContentCheck config(&CheckConfig);

} // namespace

} // namespace rooftop
