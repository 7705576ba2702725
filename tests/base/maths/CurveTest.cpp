/*
 * Checks curves through timed keys, their form in documents, and the mixing of colours. Evaluate
 * works from the values and slopes of the keys around a time and holds the end values beyond them.
 * Gradient keeps colour and opacity keys apart, and MixByHue goes around the colour circle.
 */
#include "base/maths/Curve.h"
#include "base/maths/Gradient.h"
#include "base/maths/Vector3.h"
#include "base/records/Json.h"

using namespace rooftop;

TEST(Curve, RunsThroughItsKeysWithTheirSlopes)
{
	const Curve line = {{.Time = 0, .Value = 1, .OutTangent = 2}, {.Time = 2, .Value = 5, .InTangent = 2}};
	// Both slopes are zero, so the value follows 3t² - 2t³: at 0.25 that is 0.1875 - 0.03125 =
	// 0.15625.
	const Curve smooth = {{.Time = 0, .Value = 0}, {.Time = 1, .Value = 1}};
	struct Case { const Curve& Of; float Time, Expected; };
	const Case cases[] = {
		{line, 0, 1}, {line, 0.5f, 2}, {line, 1.5f, 4}, {line, 2, 5},
		{line, -0.49f, 1}, {line, 90, 5},
		{smooth, 0.25f, 0.15625f}, {smooth, 0.5f, 0.5f}, {smooth, 0.75f, 0.84375f},
	};
	for (const Case& each : cases)
		EXPECT_FLOAT_EQ(each.Of.Evaluate(each.Time), each.Expected) << each.Time;

	EXPECT_EQ(Curve().Evaluate(3), 0);
	EXPECT_EQ((Curve{{.Time = 1, .Value = 7}}).Evaluate(0), 7);
}

TEST(Curve, JumpsAtAnInfiniteTangent)
{
	const float infinity = std::numeric_limits<float>::infinity();
	// The infinite tangent holds the first key's 3 right up to 0.5, where the value becomes 0
	// without passing through anything between.
	const Curve width = {{.Time = 0, .Value = 3}, {.Time = 0.5f, .Value = 0, .InTangent = infinity}, {.Time = 1}};
	EXPECT_EQ(width.Evaluate(0.49f), 3);
	EXPECT_EQ(width.Evaluate(0.5f), 0);
	EXPECT_EQ(width.Evaluate(0.75f), 0);
}

TEST(Curve, StandsInDocumentsAsItsKeys)
{
	const Curve curve = {{.Time = 0, .Value = 3}, {.Time = 0.5f, .InTangent = std::numeric_limits<float>::infinity()}};
	const std::string text = WriteDocument(curve);
	EXPECT_EQ(text, R"([{"Time":0.0,"Value":3.0,"InTangent":0.0,"OutTangent":0.0},)"
		R"({"Time":0.5,"Value":0.0,"InTangent":"Infinity","OutTangent":0.0}])");
	Curve read;
	ReadDocument(text, *DescriptionOf<Curve>(), &read);
	EXPECT_EQ(read, curve);

	EXPECT_EQ(WriteDocument(Vector3{1, 2, 3}), R"({"x":1.0,"y":2.0,"z":3.0})");
}

TEST(Gradient, MixesColoursAndOpacityApart)
{
	const Gradient gradient = {
		.ColorKeys = {{0.2f, {1, 0, 0, 0}}, {0.6f, {0, 0, 1, 0}}},
		.AlphaKeys = {{0, 1}, {1, 0}}};
	EXPECT_EQ(gradient.Evaluate(0), (Color{1, 0, 0, 1}));
	EXPECT_EQ(gradient.Evaluate(1), (Color{0, 0, 1, 0}));
	// 0.4 is halfway between the colour keys at 0.2 and 0.6, while opacity falls over the whole
	// range and stands at 0.6. The zero opacity inside the colour keys plays no part.
	Color middle = gradient.Evaluate(0.4f);
	EXPECT_FLOAT_EQ(middle.r, 0.5f);
	EXPECT_FLOAT_EQ(middle.b, 0.5f);
	EXPECT_FLOAT_EQ(middle.a, 0.6f);

	EXPECT_EQ(Gradient().Evaluate(0.5f), (Color{1, 1, 1, 1}));
}

TEST(Color, TurnsTheShorterWayAroundTheCircle)
{
	// Purple lies at 300 degrees and orange at 30, which is 90 apart by way of red. Two thirds of
	// that way is 60 degrees, which ends exactly on red.
	const Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, purple{1, 0, 1, 1}, orange{1, 0.5f, 0, 1}, grey{0.5f, 0.5f, 0.5f, 1};
	const struct
	{
		Color From;
		Color To;
		float Part;
		Color Expected;
	} cases[] = {
		{red, green, 0.5f, {1, 1, 0, 1}},
		{red, green, 1, green},
		{purple, orange, 2 / 3.0f, red},
		{orange, purple, 0, orange},
		{grey, grey, 0.5f, grey},
	};
	for (const auto& each : cases)
	{
		const Color mixed = MixByHue(each.From, each.To, each.Part);
		EXPECT_NEAR(mixed.r, each.Expected.r, 1e-5f);
		EXPECT_NEAR(mixed.g, each.Expected.g, 1e-5f);
		EXPECT_NEAR(mixed.b, each.Expected.b, 1e-5f);
	}
}
