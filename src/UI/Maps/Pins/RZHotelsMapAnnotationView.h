#pragma once

#include "Platform/MapView/MKAnnotationView.h"

// A pin that knows whether it belongs above or below the others.
class RZHotelsMapAnnotationView : public MKAnnotationView
{
public:
    enum class Position { Unchanged, Front, Back };

    using MKAnnotationView::MKAnnotationView;

    Position desiredPositionOnAppearance() const { return position_; }
    void setDesiredPositionOnAppearance(Position position) { position_ = position; }
    void prepareForReuse() override { position_ = Position::Unchanged; }

private:
    Position position_ = Position::Unchanged;
};
