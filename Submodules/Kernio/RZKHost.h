#pragma once

// The services that requests go to. Where each of them stands, and who speaks for it, is the post office's to know.
enum class RZKHost { JSON, SecureJSON, MobileAPI };
