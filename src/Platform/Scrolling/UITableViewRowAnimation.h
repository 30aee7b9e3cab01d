#pragma once

// Where rows come from and where they go when a table changes; Automatic leaves that to the table.
enum class UITableViewRowAnimation { Fade, Right, Left, Top, Bottom, None, Middle, Automatic = 100 };
