#pragma once

// The services that requests go to. RZKPostOffice maps each to its URL and agent.
enum class RZKHost { JSON, SecureJSON, MobileAPI };
