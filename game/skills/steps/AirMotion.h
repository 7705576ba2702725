#pragma once

namespace rooftop {

class IUnit;
struct Vector2;

// What moves through the air have in common.

// Adds these speeds to how fast the unit is, and turns all of it to where it looks.
void TakeOff(const IUnit& unit, float upSpeed, float aheadSpeed);

// How fast it must leave the ground to get so many metres high; 0 if that is below it.
float GetSpeedToRise(const IUnit& unit, float height);

// The second speed for one who is steered ahead, the first for one who isn't, and what is between for all others.
float GetSteeredSpeed(const IUnit& unit, Vector2 speedRange);

// The rest is for every frame.

// The player turns the unit by at most so many degrees a second, and pushes it to where his stick leads: by that speed in
// every frame, however long it is.
void SteerInAir(const IUnit& unit, Vector2 stick, float rotateSpeed, float extraSpeed);
void LimitHorizontalSpeed(const IUnit& unit, float maxSpeed);

// On by its velocity, to where it looks.
void FlyForward(const IUnit& unit);

} // namespace rooftop
