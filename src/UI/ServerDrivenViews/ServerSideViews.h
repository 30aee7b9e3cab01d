#pragma once

class SSVFacade;

// Gives components the design system, the translations and the shared view classes. A feature adds its own classes to
// SSVViewRegistry in its Install.cpp.
void provideSSVHost();

// Creates the facade on the first call, and starts an update unless one is running.
void setupSSV();
// Null until setupSSV().
SSVFacade *serverSideViewsFacade();
