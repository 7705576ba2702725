/*
 * Searches source text for coroutine forms that must not be used and lists each with its line.
 * WrongForms finds each co_await and each Flow< and hands the place to IsInCondition, WrongOperand
 * or WrongFunction, which read on from there by counting brackets. They know nothing of comments
 * and strings, so the samples go through BlankTexts first. One test reads the sources, the other
 * tries the search on samples that must pass and samples that must be found.
 */
#include "tests/project/Sources.h"

#include <sstream>

using namespace rooftop;

// g++ 12 compiles some forms of coroutines without a word and breaks them at run time: things are destroyed
// twice or never. ARCHITECTURE.md says what to write instead.

namespace {

std::size_t SkipSpaces(const std::string& code, std::size_t place)
{
	// If only spaces are left the search gives npos, and min turns that into the end of the code.
	return std::min(code.find_first_not_of(" \t\n", place), code.size());
}

// Behind the bracket that closes the one at this place.
std::size_t Behind(const std::string& code, std::size_t place, char open, char close)
{
	// Inner pairs raise and lower the depth, so "(a(b))c" read from 0 gives 6. A bracket that is
	// never closed gives the end of the code.
	int depth = 0;
	for (; place < code.size(); ++place)
	{
		if (code[place] == open)
			++depth;
		else if (code[place] == close && --depth == 0)
			return place + 1;
	}
	return place;
}

// The place of the bracket that opens the one at this place.
std::size_t OpeningOf(const std::string& code, std::size_t place, char open, char close)
{
	int depth = 0;
	for (;; --place)
	{
		if (code[place] == close)
			++depth;
		else if ((code[place] == open && --depth == 0) || place == 0)
			return place;
	}
}

std::string WordBefore(const std::string& code, std::size_t place)
{
	// An operator gives an empty word, as for the bracket in "!(".
	std::size_t end = place;
	while (end > 0 && std::isspace(static_cast<unsigned char>(code[end - 1])))
		--end;
	std::size_t start = end;
	while (start > 0 && IsWordPart(code[start - 1]))
		--start;
	return code.substr(start, end - start);
}

bool IsInCondition(const std::string& code, std::size_t place)
{
	// Walks back over finished pairs of brackets. In "while (a && !(co_await A()))" the first open
	// bracket follows no word, so the search goes on to the one behind while. In "{ if (a)
	// co_await B(); }" the pair (a) is passed over and { ends the search.
	int depth = 0;
	for (std::size_t i = place; i-- > 0;)
	{
		if (code[i] == ')')
			++depth;
		else if (depth == 0 && (code[i] == ';' || code[i] == '{' || code[i] == '}'))
			return false;
		else if (code[i] == '(' && depth-- == 0)
		{
			std::string word = WordBefore(code, i);
			if (word == "if" || word == "while" || word == "switch" || word == "for")
				return true;
			// The condition above has just made it -1, and the next bracket further out is sought
			// from 0.
			depth = 0;
		}
	}
	return false;
}

// Captures that may own something: all but `this` and references.
bool OwnsSomething(const std::string& captures)
{
	// An empty list yields no capture at all. "&a, b = std::move(c)" owns through its second part,
	// and "=" counts as owning because it may copy.
	std::istringstream list(captures);
	for (std::string capture; std::getline(list, capture, ',');)
	{
		capture.erase(0, capture.find_first_not_of(" \t\n"));
		if (!capture.starts_with('&') && capture != "this")
			return true;
	}
	return false;
}

// What is wrong with the expression behind a `co_await`; empty if nothing is.
std::string WrongOperand(const std::string& code, std::size_t place)
{
	for (int depth = 0; place < code.size(); ++place)
	{
		const char letter = code[place];
		if (letter == '?')
			return "?: in an awaited expression";
		if (letter == '{')
			return "{...} in an awaited expression";
		// Behind a word or a closing bracket this is an index, as in a[0]; otherwise a lambda
		// begins.
		if (letter == '[' && !IsWordPart(code[place - 1]) && code[place - 1] != ')' && code[place - 1] != ']')
		{
			const std::size_t end = Behind(code, place, '[', ']');
			if (OwnsSomething(code.substr(place + 1, end - place - 2)))
				return "a lambda that may own something in an awaited expression";
			// Jumps over the body, so that ? and { inside it are not taken for parts of the
			// expression. The loop adds back the 1.
			place = Behind(code, code.find('{', end), '{', '}') - 1;
		}
		else if (letter == '(')
			++depth;
		else if (letter == ';' || (letter == ')' && depth-- == 0))
			break;
	}
	return "";
}

bool HasConstReference(const std::string& parameters)
{
	// Only the outermost level counts, so std::function<void(const Hit&)> passes. A comma ends the
	// parameter and its const with it.
	int depth = 0;
	bool isConst = false;
	for (std::size_t i = 0; i < parameters.size(); ++i)
	{
		const char letter = parameters[i];
		if (letter == '<' || letter == '(')
			++depth;
		else if (letter == '>' || letter == ')')
			--depth;
		else if (depth > 0)
			continue;
		else if (letter == ',')
			isConst = false;
		else if (parameters.compare(i, 5, "const") == 0)
			isConst = true;
		else if (letter == '&' && isConst)
			return true;
	}
	return false;
}

// Looks at what follows or precedes a return type `Flow<...>`.
std::string WrongFunction(const std::string& code, std::size_t place)
{
	if (place > 2 && code.compare(place - 3, 3, "-> ") == 0)
	{
		// From "[this](int b) -> Flow<>" this goes back over the parameters to the ], and whatever
		// stands before that, unless it is [, is a capture.
		std::size_t captures = code.rfind(')', place);
		captures = code.find_last_not_of(" \t\n", OpeningOf(code, captures, '(', ')') - 1);
		if (code[captures] == ']' && code[captures - 1] != '[')
			return "a flow that is a lambda with captures";
	}
	// A function has its name and then a ( right behind the type. "Flow<int> a = A(b)" has a space
	// after the name and "std::vector<Flow<>> flows" no name there, so both pass.
	std::size_t name = SkipSpaces(code, Behind(code, code.find('<', place), '<', '>'));
	std::size_t open = name;
	while (open < code.size() && (IsWordPart(code[open]) || code[open] == ':'))
		++open;
	if (open == name || open >= code.size() || code[open] != '(')
		return "";
	if (HasConstReference(code.substr(open + 1, Behind(code, open, '(', ')') - open - 2)))
		return "a const& parameter of a flow";
	return "";
}

// "line: what is wrong", a line each.
std::string WrongForms(const std::string& code)
{
	std::string wrong;
	auto report = [&](std::size_t place, const std::string& what) {
		const auto line = 1 + std::count(code.begin(), code.begin() + place, '\n');
		if (!what.empty())
			wrong += std::to_string(line) + ": " + what + "\n";
	};
	for (std::size_t i = 0; (i = code.find("co_await", i)) != std::string::npos; i += 8)
	{
		if (WordBefore(code, i) == "operator")
			continue;
		// A condition is looked for first, so a co_await gives one line at most.
		report(i, IsInCondition(code, i) ? "co_await in a condition" : WrongOperand(code, i + 8));
	}
	for (std::size_t i = 0; (i = code.find("Flow<", i)) != std::string::npos; i += 5)
		if (i == 0 || !IsWordPart(code[i - 1]))
			report(i, WrongFunction(code, i));
	return wrong;
}

} // namespace

TEST(Coroutines, AvoidTheFormsThatTheCompilerBreaks)
{
	std::string wrong;
	for (const Source& source : ReadSources("."))
		if (std::string forms = WrongForms(source.Code); !forms.empty())
			wrong += source.Path + ":\n" + forms;
	EXPECT_EQ(wrong, "");
}

TEST(Coroutines, AreSearchedForTheseForms)
{
	for (const char* right : {
		"Flow<> A(Ref<Unit> unit, std::function<void(const Hit&)> act) { co_await Turn(); }",
		"bool ready = co_await IsReady(); if (ready) co_await Until([this] { return _a ? _b : _c; });",
		"for (int i = 0; i < 3; ++i) { if (a) co_await B(a[0], [&a, this](int b) { return Hit{b}; }); }",
		"auto a = [](int b) -> Flow<> { co_await B(b); };",
		"// if (co_await A())\nLog(\"co_await A{b}\"); std::vector<Flow<>> flows; Flow<int> a = A(b);",
	})
		EXPECT_EQ(WrongForms(BlankTexts(right)), "") << right;

	// Each must give some message, but which one is not compared.
	for (const char* wrong : {
		"if (co_await A())",
		"while (a && !(co_await A()))",
		"switch (co_await A())",
		"co_await A(Hit{b, c});",
		"int a = co_await A({b, c});",
		"co_await (a ? B() : C());",
		"co_await A([b] { return b; });",
		"co_await A([&a, b = std::move(c)]() mutable { b(); });",
		"co_await A([=] { b(); });",
		"Flow<std::vector<int>> Skill::A(int b, const Hit& hit)",
		"virtual Flow<> A(const std::string& text) = 0;",
		"auto a = [this](int b) -> Flow<> { co_await B(b); };",
	})
		EXPECT_NE(WrongForms(BlankTexts(wrong)), "") << wrong;
}
