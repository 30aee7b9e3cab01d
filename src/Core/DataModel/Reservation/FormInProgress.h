#pragma once

// Whether the user has begun to fill in the reservation form. It is stored, so that the next launch can tell that the
// form was interrupted.
bool isUserFillsOutResvanaProcessForm();
void setUserFillsOutResvanaProcessForm(bool fillsOut);
void cleanupUserFillsOutResvanaProcessForm();
