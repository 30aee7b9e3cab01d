#pragma once

#include "UI/Presentation/Scrolling/RZCollectionView.h"

// Scrolls horizontally by whole pages, from the leading edge. Give each item the size of the view.
std::shared_ptr<RZCollectionView> makePagedCollectionView();
