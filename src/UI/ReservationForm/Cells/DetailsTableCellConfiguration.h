#pragma once

#include "UI/ReservationForm/Cells/DetailsTableCell.h"
#include "UI/ReservationForm/Fields/ResvanaDetail.h"

// Shows the field in a cell that is new or has shown the same field before.
void configureDetailsCell(DetailsTableCell &cell, const ResvanaDetail &detail,
                          const Weak<UITextFieldDelegate> &textFieldDelegate);
