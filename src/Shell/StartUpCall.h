#pragma once

// Asks the server what is new to the application; each feature takes its part of the answer.
void sendStartUpCall();
