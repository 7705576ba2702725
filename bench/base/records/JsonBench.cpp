/*
 * Compares the project's way between records and JSON text with nlohmann's, on a generated saved
 * game. The records are described twice: by the macros for WriteDocument and ReadDocument, and by
 * the to_json functions for the peer. The text is written once, and both readers get that same
 * text.
 */
#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/SkillId.h"
#include "base/records/Json.h"
#include "base/time/DateTime.h"
#include "bench/Bench.h"

#include <nlohmann/json.hpp>

using namespace rooftop;

// The saved progress of someone who has played for long, reduced to a few records.
namespace rooftop::saved {

struct Skill
{
	SkillId Id;
	int Level = 1;
	DESCRIBED(Skill)
};

struct LogEntry
{
	int Count = 0;
	DateTime LastTimestamp;
	DESCRIBED(LogEntry)
};

struct Hero
{
	CharacterId Id;
	int Level = 1;
	float Health = 1;
	bool IsObtained = false;
	CharacterSkinId SelectedSkin;
	List<CharacterSkinId> Skins;
	List<Owned<Skill>> Skills;
	DESCRIBED(Hero)
};

struct Game
{
	Text DeviceId;
	std::int64_t Seed = 0;
	List<Owned<Hero>> Heroes;
	Map<CharacterId, LogEntry> Log;
	DESCRIBED(Game)
};

} // namespace rooftop::saved

// A field added to a record has to be named here and in its to_json too, or the two sides no
// longer write the same data.
DESCRIBE(saved::Skill, Id, Level)
DESCRIBE(saved::LogEntry, Count, LastTimestamp)
DESCRIBE(saved::Hero, Id, Level, Health, IsObtained, SelectedSkin, Skins, Skills)
DESCRIBE(saved::Game, DeviceId, Seed, Heroes, Log)

namespace rooftop::saved {

// The library's own way from records to text.
void to_json(nlohmann::json& json, const Skill& skill)
{
	// The library finds these functions by the namespace of their argument, so they have to stay
	// beside the records.
	json = {{"Id", skill.Id.View()}, {"Level", skill.Level}};
}

void to_json(nlohmann::json& json, const LogEntry& entry)
{
	json = {{"Count", entry.Count}, {"LastTimestamp", entry.LastTimestamp.ToString()}};
}

void to_json(nlohmann::json& json, const Hero& hero)
{
	json = {{"Id", hero.Id.View()}, {"Level", hero.Level}, {"Health", hero.Health}, {"IsObtained", hero.IsObtained},
		{"SelectedSkin", hero.SelectedSkin.View()}};
	// The first push creates the list, so a hero without skins would have no such key at all.
	for (const CharacterSkinId& skin : hero.Skins)
		json["Skins"].push_back(skin.View());
	for (const Owned<Skill>& skill : hero.Skills)
		json["Skills"].push_back(*skill);
}

void to_json(nlohmann::json& json, const Game& game)
{
	json = {{"DeviceId", game.DeviceId.View()}, {"Seed", game.Seed}};
	for (const Owned<Hero>& hero : game.Heroes)
		json["Heroes"].push_back(*hero);
	for (const auto& [id, entry] : game.Log)
		json["Log"][std::string(id.View())] = entry;
}

Game LongPlayed()
{
	Game game;
	game.DeviceId = "6f1c2a9e-70d4-4c1b-9a55-0d2f6b1e7c33";
	// More than 32 bits can hold, so the number needs the full std::int64_t.
	game.Seed = 4815162342;
	// With 10 skins and 30 skills for each of 100 heroes, the game has 1,000 skins and 3,000
	// skills.
	for (int i = 0; i < 100; ++i)
	{
		std::string name = "Hero" + std::to_string(i);
		auto hero = Make<Hero>();
		hero->Id = CharacterId(name);
		hero->Level = i % 30;
		hero->Health = 0.01f * i;
		hero->SelectedSkin = CharacterSkinId(name + "Default");
		for (int k = 0; k < 10; ++k)
			hero->Skins.Add(CharacterSkinId(name + "Skin" + std::to_string(k)));
		for (int k = 0; k < 30; ++k)
		{
			auto skill = Make<Skill>();
			skill->Id = SkillId(name + "Skill" + std::to_string(k));
			skill->Level = k;
			hero->Skills.Add(std::move(skill));
		}
		game.Heroes.Add(std::move(hero));
		// Days stop at 28, so that each date exists in its month: hero 59 gets month 12, day 4, at
		// 11:59. The name is used for the key, as the hero has just been moved away.
		game.Log[CharacterId(name)] = {i, DateTime(2024, 1 + i % 12, 1 + i % 28, i % 24, i % 60, 0, DateTimeKind::Universal)};
	}
	return game;
}

} // namespace rooftop::saved

BENCH(Json)
{
	saved::Game game = saved::LongPlayed();
	std::string text = WriteDocument(game);
	std::string size = std::to_string(text.size() / 1000) + " KB";

	// The peer builds its tree anew in each run, so its time covers the conversion from records as
	// well as the dump.
	Compare("write " + size + " from records (peer: nlohmann, by its tree)", [&] { Keep(WriteDocument(game).size()); },
		[&] { Keep(nlohmann::json(game).dump().size()); });
	Compare("read " + size + " into records (peer: nlohmann, into its tree)", [&] { Keep(ReadDocument<saved::Game>(text).Get()); },
		[&] { Keep(nlohmann::json::parse(text).size()); });
}
