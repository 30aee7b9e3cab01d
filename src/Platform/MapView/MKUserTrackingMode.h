#pragma once

// Whether a map keeps the user's location in its middle, and turns so that the direction the user faces is up.
enum class MKUserTrackingMode { None, Follow, FollowWithHeading };
