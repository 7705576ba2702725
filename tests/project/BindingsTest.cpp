#include "tests/project/Sources.h"

#include <algorithm>
#include <map>
#include <set>

// A service that nobody binds as what it is sleeps for ever, and no error tells. So this test reads which classes
// there are and how they are bound.

using namespace rooftop;

namespace {

using Words = std::vector<std::string>;

// The container calls these of whatever it keeps. `IDisposable` is also for things that others end.
const std::set<std::string> Hooks = {"IInitialize", "ITick", "ILateTick", "IFixedTick"};

// For play with mouse and keyboard, which no build offers yet.
const std::set<std::string> Unused = {"CursorService"};

Words WordsOf(std::string_view code)
{
	Words words;
	for (std::size_t i = 0; i < code.size(); ++i)
	{
		if (!IsWordPart(code[i]))
			continue;
		const std::size_t start = i;
		while (i < code.size() && IsWordPart(code[i]))
			++i;
		words.emplace_back(code.substr(start, i - start));
	}
	return words;
}

std::string WithoutTemplateArguments(std::string_view code)
{
	std::string outer;
	int depth = 0;
	for (char letter : code)
	{
		depth += letter == '<';
		if (depth == 0)
			outer += letter;
		depth -= letter == '>';
	}
	return outer;
}

// What is known of classes and bindings in some code.
struct Composition
{
	std::map<std::string, Words> Bases;          // of each class
	std::set<std::string> Lists;                 // interfaces of which somebody wants all there are
	std::vector<std::set<std::string>> Bindings; // the words of each

	void Read(const std::string& code)
	{
		for (const char* keyword : {"class ", "struct "})
			ForEach(code, keyword, "{;()", [this](std::string_view text) { ReadClass(text); });
		for (const char* list : {"All<", "ResolveAll<"})
			ForEach(code, list, ">", [this](std::string_view text) { Lists.insert(WordsOf(text).back()); });
		for (const char* bind : {"Bind<", "BindInstance("})
			ForEach(code, bind, ";", [this](std::string_view text) {
				const Words words = WordsOf(text);
				Bindings.emplace_back(words.begin(), words.end());
			});
	}

	// "class EntryPointInstaller::Game final : public IInitialize"
	void ReadClass(std::string_view text)
	{
		const std::string code = WithoutTemplateArguments(text);
		std::size_t colon = code.find(" : ");
		if (colon == std::string::npos)
			return;
		Words names = WordsOf(code.substr(0, colon));
		std::erase(names, "final");
		Bases[names.back()] = WordsOf(code.substr(colon));
	}

	// Calls `read` with what stands between each occurrence of the word and the next of these letters.
	template<class Read>
	static void ForEach(const std::string& code, std::string_view word, const char* ends, Read read)
	{
		for (std::size_t i = 0; (i = code.find(word, i)) != std::string::npos; i += word.size())
			if (i == 0 || (!IsWordPart(code[i - 1]) && !IsAskedOfAssets(code, i)))
			{
				const std::size_t end = std::min(code.find_first_of(ends, i + word.size()), code.size());
				read(std::string_view(code).substr(i, end - i));
			}
	}

	// "assets.All<SkillModel>()"
	static bool IsAskedOfAssets(const std::string& code, std::size_t place)
	{
		return code[place - 1] == '.' && code.compare(place, 4, "All<") == 0;
	}

	bool IsA(const std::string& name, const std::string& wanted) const
	{
		auto bases = Bases.find(name);
		return name == wanted || (bases != Bases.end() && std::ranges::any_of(bases->second, [&](const auto& base) {
			return base != name && IsA(base, wanted);
		}));
	}

	bool IsBase(const std::string& name) const
	{
		return std::ranges::any_of(
			Bases, [&](const auto& derived) { return std::ranges::count(derived.second, name) > 0; });
	}

	bool IsBound(const std::string& name, const std::set<std::string>& oneOf) const
	{
		return std::ranges::any_of(Bindings, [&](const auto& words) {
			return words.contains(name)
				&& std::ranges::any_of(oneOf, [&](const std::string& word) { return words.contains(word); });
		});
	}

	// The services that nobody will ever call, a line each.
	std::string Sleepers() const
	{
		std::string sleepers;
		for (const auto& [name, bases] : Bases)
		{
			if (IsBase(name) || Unused.contains(name))
				continue;
			for (const std::string& list : Lists)
				if (IsA(name, list) && !IsBound(name, {list}))
					sleepers += name + " needs a binding .As<" + list + ">()\n";
			for (const std::string& hook : Hooks)
				if (IsA(name, hook) && !IsBound(name, {"Single", "Cached", "BindInstance"}))
					sleepers += name + " is an " + hook + " and needs a binding that is .Single() or .Cached()\n";
		}
		return sleepers;
	}
};

} // namespace

TEST(Bindings, NoServiceSleepsForEver)
{
	Composition game;
	for (const char* room : {"engine", "studio", "metagame", "ui", "game", "app"})
		for (const Source& source : ReadSources(room))
			game.Read(source.Code);
	EXPECT_TRUE(game.Lists.contains("INeedInitialize"));
	EXPECT_EQ(game.Sleepers(), "");
}

TEST(Bindings, AreReadAsTheyAreWritten)
{
	Composition game;
	game.Read(R"(
		class Owl final : public Bird, public IHunter {};
		struct Bird : ISinger {};
		class Garden::Clock : public ITick {};
		Garden(All<ISinger> singers, const Birds& birds) : _singers(singers) {}
		for (IHunter& hunter : container.ResolveAll<IHunter>()) hunter.Hunt();
	)");
	const std::string all = "Clock is an ITick and needs a binding that is .Single() or .Cached()\n"
							"Owl needs a binding .As<IHunter>()\nOwl needs a binding .As<ISinger>()\n";
	EXPECT_EQ(game.Sleepers(), all);
	game.Read("container.Bind<Owl>().As<Bird, IHunter>().Single(); container.Bind<Clock>().PerInjection();");
	EXPECT_EQ(game.Sleepers(), "Clock is an ITick and needs a binding that is .Single() or .Cached()\n"
							   "Owl needs a binding .As<ISinger>()\n");
	game.Read("container.Bind<Owl>()\n\t.As<ISinger, IHunter>().Single(); container.Bind<Clock>().Cached();");
	EXPECT_EQ(game.Sleepers(), "");
}
