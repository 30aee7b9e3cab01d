#pragma once

// Whether any queue other than the main one has work. For tests that let background work finish.
bool areWorkersBusy();
