#pragma once

// With the numbers that records and requests know them by.
enum class TravelPurpose { NotGiven, Business, Leisure };
