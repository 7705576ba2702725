#include "tests/project/Sources.h"

#include <map>
#include <set>

// A signal that nobody fires, or nobody hears, connects nothing, and nothing says so.

using namespace rooftop;

namespace {

// Nothing in the game needs their other end yet. Whoever connects one takes it out here.
const std::set<std::string_view> NotConnectedYet = {
	"CharacterUpgradedSignal", "ScannerEffectEndedSignal", "SupporterGiftAnalyticSignal"};

struct Ends
{
	bool IsDeclared = false;
	bool IsFired = false;
	bool IsHeard = false;
};

std::string_view WordBefore(std::string_view code, std::size_t end)
{
	std::size_t begin = end;
	while (begin > 0 && IsWordPart(code[begin - 1]))
		--begin;
	return code.substr(begin, end - begin);
}

// Fired are those that somebody makes: `Tell(WaveSignal{...})`, `WaveSignal wave(...)`. Heard are those that somebody names as
// an argument: `Subscribe<WaveSignal>`, `StopAt<WaveSignal, RestSignal>`.
void ReadSignals(std::string_view code, std::map<std::string, Ends>& signals)
{
	constexpr std::string_view ending = "Signal";
	for (std::size_t i = 0; (i = code.find(ending, i)) != code.npos;)
	{
		i += ending.size();
		if (i == code.size() || IsWordPart(code[i]))
			continue;
		const std::string_view name = WordBefore(code, i);
		const std::size_t start = i - name.size();
		const bool isFirst = start > 0 && code[start - 1] == '<';
		const std::string_view before = start > 0 ? WordBefore(code, start - 1) : std::string_view();
		const bool isArgument = isFirst || code[i] == ',' || code[i] == '>';
		const std::size_t next = std::min(code.find_first_not_of(' ', i), code.size() - 1);
		Ends& ends = signals[std::string(name)];
		if (isFirst && before.starts_with("Declare"))
			ends.IsDeclared = true;
		else if (isArgument)
			ends.IsHeard = true;
		else if (before != "struct" && before != "class")
			ends.IsFired |= code[next] == '(' || code[next] == '{' || IsWordPart(code[next]);
	}
}

std::string Describe(const Ends& ends)
{
	if (!ends.IsFired)
		return "nobody fires ";
	return ends.IsHeard ? "by now connected: " : "nobody hears ";
}

} // namespace

TEST(Signals, AreFiredByOneAndHeardByAnother)
{
	std::map<std::string, Ends> signals;
	for (const char* room : {"studio", "metagame", "ui", "game", "app"})
		for (const Source& source : ReadSources(room))
			ReadSignals(source.Code, signals);
	EXPECT_TRUE(signals["LoginCompleteSignal"].IsDeclared);
	std::string wrong;
	for (const auto& [name, ends] : signals)
		if (ends.IsDeclared && (ends.IsFired && ends.IsHeard) == NotConnectedYet.contains(name))
			wrong += Describe(ends) + name + "\n";
	EXPECT_EQ(wrong, "");
}
