#pragma once

class Lifecycle;

// Tells the user when data can't be written: once, and again after the application was in the background.
void warnOfUnwrittenData(Lifecycle &app);
