#include "metagame/config/ConfigCheck.h"

#include "metagame/config/GameConfig.h"

namespace rooftop {

void ConfigCheck::CheckReferences(const Description& type, const void* value)
{
	switch (type.Shape)
	{
		case Shape::Word: return CheckId(type, value);
		case Shape::Optional: return CheckPart(*type.Element, type.Optional->Find(value));
		case Shape::Owned: return CheckPart(*type.Element, static_cast<const AnyOwned*>(value)->Untyped().get());
		case Shape::Asset: return CheckPart(*type.Element, type.Asset->Get(value));
		case Shape::Record:
		{
			AnyRecord record = Identify(type, value);
			for (const Member& member : AllMembers(*record.Kind))
				CheckReferences(*member.Type, static_cast<const char*>(record.Record) + member.Offset);
			return;
		}
		case Shape::List:
			for (std::size_t i = 0; i < type.List->Count(value); ++i)
			{
				const void* item = type.List->At(const_cast<void*>(value), i);
				if (type.Element->Shape == Shape::Owned && !*static_cast<const AnyOwned*>(item))
					_reader->AddError(*type.Element, item, "This is missing.");
				CheckReferences(*type.Element, item);
			}
			return;
		case Shape::Map:
			for (std::size_t i = 0; i < type.Map->Count(value); ++i)
				CheckReferences(*type.Element, type.Map->ValueAt(const_cast<void*>(value), i));
			return;
		default: return;
	}
}

void ConfigCheck::CheckPart(const Description& type, const void* part)
{
	if (part && !_ignored.contains(part))
		CheckReferences(type, part);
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
