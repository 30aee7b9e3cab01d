#pragma once

// What happens to the part of a scaled image that lies outside the size it fills.
enum class ImageCropping { ToSize, None };
