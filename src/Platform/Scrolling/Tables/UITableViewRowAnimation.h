#pragma once

// How rows are animated in and out. Automatic lets the table choose.
enum class UITableViewRowAnimation { Fade, Right, Left, Top, Bottom, None, Middle, Automatic = 100 };
