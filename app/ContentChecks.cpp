/*
 * Checks the authored content and reports what is amiss to a ContentReader. One group of functions
 * looks at whole assets: the configuration, the asset that leads to it by type, the lasting scenes
 * and the translations. Another group collects the names that content may refer to, from loaded
 * assets, from ids known to the code or from the English texts. The rules bind single fields of
 * the configuration. Nothing here calls the checks and collectors directly: the constants near the
 * end hand them to ContentCheck and ContentNames.
 */
#include "base/container/TypeKey.h"
#include "base/ids/GameObjectAssetId.h"
#include "base/ids/KnownIds.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SceneId.h"
#include "base/ids/ScriptableObjectAssetId.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/ContentRule.h"
#include "engine/localisation/LocalizedString.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/SceneTemplate.h"
#include "game/city/SpawnLootManager.h"
#include "game/combat/DamageAttribute.h"
#include "game/core/AssetSet.h"
#include "game/core/ConfigData.h"
#include "game/units/Skin.h"
#include "game/units/UnitAttribute.h"
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/gadgets/GadgetConfig.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/config/heroes/SquadConfig.h"
#include "metagame/config/missions/ArenaConfig.h"
#include "metagame/config/missions/EventMissionSetConfig.h"
#include "metagame/config/rewards/ContentPackConfig.h"
#include "metagame/config/shop/OfferConfig.h"
#include "metagame/config/shop/ShopConfig.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/world/DistrictConfig.h"
#include "metagame/resources/IResource.h"
#include "metagame/resources/InAppPurchase.h"
#include "studio/canvas/UiSettings.h"
#include "studio/notifications/NotificationManager.h"
#include "studio/pools/PoolsManager.h"
#include "ui/UIInstaller.h"

namespace rooftop {

namespace {

// The configuration fits together, and its pictures and films exist.
void CheckConfig(const Assets& assets, const AssetLibrary&, ContentReader& reader)
{
	// Both steps work on this one ConfigCheck, the media first. If an asset isn't found, only its
	// own step is skipped.
	ConfigCheck check(reader);
	if (auto media = assets.Find<AssetSet>("AssetSet"))
		media->DefineIn(check);
	if (auto config = assets.Find<GameConfig>("config"))
		CheckGameConfig(*config, check);
}

// Without this asset, nobody would find a configuration by its type.
void CheckConfigData(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	const Asset* asset = loaded.Find(RecordOf<ConfigData>::Info, "ConfigData");
	if (!asset)
		return;
	// Members are reached by their byte offset from the start of the record, so a newly described
	// member is checked without a change here. Each must be of an asset type, since Type->Asset is
	// used without a test.
	const auto* configs = static_cast<const char*>(asset->Record.get());
	for (const Member& member : asset->Kind->Record->Members)
		if (!member.Type->Asset->Get(configs + member.Offset))
			reader.AddError(*asset->Kind, configs, Format("{0} isn't authored.", member.Name));
}

// One such part among those that FindAllInChildren finds is enough. A missing one goes to Refuse,
// not to AddError as the findings of the other checks here do.
template<class Part>
void CheckHas(const Asset& scene, ContentReader& reader)
{
	if (scene.Object->FindAllInChildren<Part>().empty())
		reader.Refuse(*scene.Kind, scene.Record.get(), Format("The game needs the {0} of this scene.", KeyOf<Part>.Name()));
}

// These scenes stay loaded, and the game finds its parts in them.
void CheckLastingScenes(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	// A scene that isn't found is passed over, so the two scenes are judged independently.
	if (const Asset* windows = loaded.Find(RecordOf<SceneTemplate>::Info, "Windows"))
	{
		CheckHas<UIInstaller>(*windows, reader);
		CheckHas<UiSettings>(*windows, reader);
	}
	if (const Asset* lasting = loaded.Find(RecordOf<SceneTemplate>::Info, "Lasting"))
	{
		CheckHas<PoolsManager>(*lasting, reader);
		CheckHas<SpawnLootManager>(*lasting, reader);
		CheckHas<NotificationManager>(*lasting, reader);
	}
}

// What code fills in.
constexpr std::string_view Places[] = {"{Param1}", "{Param2}"};

// Answers the first place that nothing fills; empty if there is none.
std::string_view FindWrongPlace(std::string_view words)
{
	// Each opening brace must begin one of the Places, letter for letter: in "Win {Param1} of
	// {Count}" the brace at 4 passes, and the one at 16 makes the answer "{Count}". If no brace
	// closes the place, the length runs past the end and substr cuts it to the rest, so "Buy {x"
	// answers "{x".
	for (std::size_t start = words.find('{'); start != words.npos; start = words.find('{', start + 1))
		if (std::ranges::none_of(Places, [&](std::string_view place) { return words.substr(start).starts_with(place); }))
			return words.substr(start, words.find('}', start) - start + 1);
	return {};
}

// Answers the first mark that a line could begin with, since an ordinary space stands before it; empty if there is none.
std::string_view FindLooseMark(std::string_view words)
{
	// The marks are single ASCII bytes, and so is the space sought before them. A no-break space
	// in UTF-8 ends in a different byte, so "50 %" is found with an ordinary space but not with a
	// no-break one. A mark at position 0 has nothing before it and passes.
	constexpr std::string_view marks = "!?:;%";
	for (std::size_t mark = words.find_first_of(marks); mark != words.npos; mark = words.find_first_of(marks, mark + 1))
		if (mark > 0 && words[mark - 1] == ' ')
			return words.substr(mark, 1);
	return {};
}

// Judges a text by itself first, then against the English text of the same name. The tests don't
// exclude each other, so one text can get several errors.
void CheckWords(const std::string& words, const std::string& english, ContentReader& reader)
{
	// There is no return here: an empty text can also be reported for lacking a place that English
	// has.
	if (words.empty())
		reader.AddError(words, "The text is empty.");
	if (const std::string_view mark = FindLooseMark(words); !mark.empty())
		reader.AddError(words, Format("A line could begin with \"{0}\": put a no-break space (U+00A0) before it.", mark));
	// Places are compared only if neither text has a wrong one, so that a mistyped place isn't
	// reported again as a lacking one. The comparison asks whether a place occurs, not how often:
	// "Win {Param1}" against "Win {Param1} of {Param2}" gives one error, for {Param2}.
	if (const std::string_view wrong = FindWrongPlace(words); !wrong.empty())
		reader.AddError(words, Format("Nothing fills in {0}, only {1} and {2}.", wrong, Places[0], Places[1]));
	else if (FindWrongPlace(english).empty())
		for (std::string_view place : Places)
			if ((words.find(place) == words.npos) != (english.find(place) == english.npos))
				reader.AddError(words, Format("Either this or the English text lacks {0}.", place));
}

// Every language must have the same texts as English.
void CheckTranslations(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	const auto english = loaded.Languages.find("English");
	// English is the measure, so without it no language is checked.
	if (english == loaded.Languages.end())
		return;
	// English takes its turn too. Its names match themselves, but its words still go through
	// CheckWords, which is where a wrong place in English is reported.
	for (const auto& [language, texts] : loaded.Languages)
	{
		// Two passes are needed, since either side may lack a name: this one finds what the
		// language lacks, the next one what English lacks.
		for (const auto& [text, _] : *english->second)
			if (!texts->Contains(text))
				reader.AddError(*texts, Format("There is no \"{0}\", which English has.", text));
		for (const auto& [text, words] : *texts)
		{
			const std::string* original = english->second->Find(text);
			if (!original)
				reader.AddError(words, "English has no such text.");
			else
				CheckWords(words, *original, reader);
		}
	}
}

// Compares the address of the kind's description, so an asset counts only if its kind is exactly
// this one.
template<class Kind>
void AddFilesOf(const AssetLibrary& loaded, ContentNames::Set& names)
{
	for (const Asset& asset : loaded.Assets)
		if (asset.Kind == &RecordOf<Kind>::Info)
			names.insert(asset.Name);
}

// These names come from the code and not from loaded content. The library is a parameter only so
// that the function has the same form as the other collectors.
template<IsId Kind>
void AddKnown(const AssetLibrary&, ContentNames::Set& names)
{
	for (const Kind& id : KnownIds<Kind>::All())
		names.emplace(id.View());
}

// English alone decides which texts exist, and CheckTranslations reports the languages that differ
// from it. Without English, no names are added.
void AddTexts(const AssetLibrary& loaded, ContentNames::Set& names)
{
	if (const auto english = loaded.Languages.find("English"); english != loaded.Languages.end())
		for (const auto& [text, _] : *english->second)
			names.emplace(text.View());
}

constexpr auto Refused = ContentNames::Unknown::IsRefused; // whoever asks for such a thing fails without it

// Two types can name a text, so both get the same collector. These two and the attributes below
// pass no Refused, which leaves an unknown name to the default of ContentNames.
const ContentNames texts("text", DescriptionOf<LocalizationId>(), &AddTexts);
const ContentNames localizedTexts("text", DescriptionOf<LocalizedString>(), &AddTexts);
const ContentNames skins("skin", DescriptionOf<ScriptableObjectAssetId>(), &AddFilesOf<Skin>, Refused);
const ContentNames scenes("scene", DescriptionOf<SceneId>(), &AddFilesOf<SceneTemplate>, Refused);
const ContentNames templates("template", DescriptionOf<GameObjectAssetId>(), &AddFilesOf<ObjectTemplate>, Refused);
const ContentNames unitAttributes("attribute of units", DescriptionOf<UnitAttribute>(), &AddKnown<UnitAttribute>);
const ContentNames damageAttributes("attribute of hits", DescriptionOf<DamageAttribute>(), &AddKnown<DamageAttribute>);

// The configuration defines these names, which other content may use.
RULE(VideoClipAsset, Id, Defines("film"))
RULE(CharacterConfig, Id, Defines("hero"))
RULE(CharacterSkinConfig, Id, Defines("skin of a hero"))
RULE(DistrictConfig, Id, Defines("district"))
RULE(GadgetConfig, Id, Defines("gadget"))
RULE(GadgetConfig, FamilyId, Defines("family of gadgets"))
RULE(ArenaConfig, ArenaId, Defines("arena"))
RULE(EventMissionConfig, EventMissionId, Defines("event mission"))
RULE(SquadConfig, ChangeEffect, Names("pool"))
RULE(CharacterConfig, BaseDamage, AtLeast(0))
RULE(IResource, Amount, AtLeast(0)) // a negative price would pay the player, a negative reward would take his money
RULE(InAppPurchase, Id, Defines("purchase"))
RULE(InAppPurchase, PriceUSD, AtLeast(0.01))
RULE(ContentPackConfig, Id, Defines("content pack"))
RULE(OfferConfig, Id, Defines("offer"))
RULE(OfferConfig, ContentPackId, Needed())
RULE(ShopProductConfig, CategoryName, Needed()) // the shop has no other place for it

const ContentCheck config(&CheckConfig);
const ContentCheck translations(&CheckTranslations);
const ContentCheck configData(&CheckConfigData);
const ContentCheck lastingScenes(&CheckLastingScenes);

} // namespace

} // namespace rooftop
