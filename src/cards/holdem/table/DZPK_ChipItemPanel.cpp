/*
 * Binds the chip's sprite, by way of `GameInit` in the header.
 */
#include "cards/holdem/table/DZPK_ChipItemPanel.h"

#include "engine/widgets/UISprite.h"

void DZPK_ChipItemPanel::OnInit() { m_imgChipValue = gameObject->Find<UISprite>("ImgChip"); }
