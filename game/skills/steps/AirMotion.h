#pragma once

namespace rooftop {

class IUnit;
struct Vector2;

// What skills that move through the air have in common.

// Adds these speeds to the unit's own, and turns its whole speed to where it looks.
void TakeOff(const IUnit& unit, float upSpeed, float aheadSpeed);

// The speed at which the unit must leave the ground to rise by this height; 0 if that is below 0.
float GetSpeedToRise(const IUnit& unit, float height);

// y if the player steers the unit ahead, x if he doesn't steer, and a value in between if he steers aside.
float GetSteeredSpeed(const IUnit& unit, Vector2 speedRange);

// Whoever uses these calls them in every frame.

// Turns the unit to where the stick leads, by at most so many degrees a second, and adds the extra speed in that direction,
// which is the same in every frame, however long it is.
void SteerInAir(const IUnit& unit, Vector2 stick, float rotateSpeed, float extraSpeed);
void LimitHorizontalSpeed(const IUnit& unit, float maxSpeed);

// Moves the unit on by its velocity, and turns it to where it flies.
void FlyForward(const IUnit& unit);

} // namespace rooftop
