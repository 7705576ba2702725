/*
 * Checks how terms become text in the current language, how parameters are filled in, and that the
 * shipped language files fit together. The fixture sets up two small languages, while the last
 * test reads the real files. Those are opened by a relative path, so that test depends on the
 * working directory.
 */
#include "engine/localisation/Localization.h"

#include "base/Context.h"
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "base/text/SystemLanguage.h"
#include "engine/localisation/LocalizationParams.h"
#include "engine/localisation/LocalizedString.h"

#include <fstream>

using namespace rooftop;

namespace {

struct LocalizationTest : testing::Test
{
	// The body runs after all members are initialised, so it can use the ids declared below it.
	// French lacks Cash on purpose of the tests for missing terms.
	LocalizationTest()
	{
		Texts.SetTexts("English", {{Hello, "Hello"}, {Cash, "{Param1} cash"}, {Languages, "English"}});
		Texts.SetTexts("French", {{Hello, "Bonjour"}, {Languages, "Français"}});
	}

	rooftop::Context Context;
	Localization& Texts = Localization::Current();
	LocalizationId Hello{"common/Hello"};
	LocalizationId Cash{"common/Cash"};
	LocalizationId Languages{"Languages"};
};

TEST_F(LocalizationTest, TermsSpeakTheCurrentLanguage)
{
	LocalizedString hello(Hello);
	EXPECT_EQ(hello.ToString(), "Hello");
	int heard = 0;
	Subscription subscription = Texts.LanguageChanged.Subscribe([&] { ++heard; });
	Texts.SetCurrentLanguage("French");
	Texts.SetCurrentLanguage("French");
	// Setting the language that is already current isn't a change and tells nobody.
	EXPECT_EQ(heard, 1);
	// The string was made while English was current, yet it is translated only when it is read.
	EXPECT_EQ(Format("{0}!", hello), "Bonjour!");
	EXPECT_EQ(Texts.Translate(Languages, "English"), "English");
	// A known language without the term gives no text, and a LocalizedString turns that into an
	// empty one.
	EXPECT_EQ(Texts.Translate(Cash), std::nullopt);
	EXPECT_EQ(LocalizedString(Cash).ToString(), "");
}

TEST_F(LocalizationTest, AnUnknownLanguageShowsTerms)
{
	Texts.SetCurrentLanguage("Mongolian");
	// With a language that has no texts at all, the term itself is shown instead.
	EXPECT_EQ(Texts.Translate(Hello), "common/Hello");
	EXPECT_EQ(Texts.Translate(LocalizationId()), std::nullopt);
	EXPECT_EQ(Texts.Translate(LocalizationId("")), std::nullopt);
}

TEST(LocalizationParams, FillPlaces)
{
	LocalizationParams params;
	params.Set("Param1", "5");
	params.Set("Param2", "{Param1}");
	params.Set("Param1", "250");
	// Setting Param1 again replaces its 5 with 250. Places are filled in one pass, so the
	// "{Param1}" that comes from Param2 stays as it is.
	EXPECT_EQ(params.Fill("{Param1} of {Param2}, {Param1}"), "250 of {Param1}, 250");
	EXPECT_EQ(params.Fill("{Param3} {"), "{Param3} {");
	EXPECT_EQ(params.Fill(""), "");
}

TEST(LocalizationContent, EveryLanguageHasEveryTerm)
{
	std::map<std::string, Localization::Texts> languages;
	ContentReader reader;
	// The names in the enumeration are also the file names, so a new language needs a file of
	// exactly that name.
	for (const EnumName& language : ValueDescription<SystemLanguage>::Names)
	{
		std::string name(language.Name);
		std::string file = "content/localisation/" + name + ".json";
		std::ifstream stream(file);
		reader.Read(file, std::string(std::istreambuf_iterator<char>(stream), {}), languages[name]);
	}
	// Errors are gathered over all files and thrown together, before incomplete texts could be
	// compared.
	reader.ThrowErrors();
	// Compares every language with every other in both directions, so a term that exists in only
	// one file is found whichever file that is.
	for (const auto& [language, texts] : languages)
		for (const auto& [term, _] : texts)
			for (const auto& [other, others] : languages)
				EXPECT_TRUE(others.Contains(term)) << other << " lacks " << term.View();
}

} // namespace
