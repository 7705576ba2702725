#include "metagame/config/ConfigCheck.h"

#include "metagame/config/GameConfig.h"

namespace rooftop {

bool ConfigCheck::Visit(const Description& type, const void* value)
{
	if (type.Shape == Shape::Word)
		CheckId(type, value);
	if (type.Shape == Shape::List && type.Element->Shape == Shape::Owned)
		for (std::size_t i = 0; i < type.List->Count(value); ++i)
			if (const void* item = type.List->At(const_cast<void*>(value), i); !HeldBy(*type.Element, item))
				_reader->AddError(*type.Element, item, "This is missing.");
	return !_ignored.contains(value);
}

void ConfigCheck::CheckId(const Description& type, const void* id)
{
	auto defined = _defined.find(&type);
	std::string text;
	if (defined == _defined.end() || !type.Word->Write(id, text) || text.empty() || defined->second.contains(text))
		return;
	_reader->AddError(type, id, Format("There is no \"{0}\".", text));
}

void CheckGameConfig(const GameConfig& config, ConfigCheck& check)
{
	for (auto* checkDomain : {CheckAds, CheckBattlePass, CheckDailyRewards, CheckEnemies, CheckFeatures, CheckGadgets,
			CheckHeroes, CheckMissions, CheckProgress, CheckPromotions, CheckQuality, CheckRewards,
			CheckSettings, CheckShop, CheckSkills, CheckSkins, CheckWorld})
		checkDomain(config, check);
	check.CheckReferences(config);
}

} // namespace rooftop
