#pragma once

#include <QString>

// "Hello Ada", or a general heading if the user's name isn't known.
QString greetingOfUser();
